import { Platform, View, type ViewProps } from 'react-native';

interface Props extends ViewProps {
  /** The whole of it, as one would read it out. */
  words: string;
}

const asOne = Platform.OS === 'web' ? { role: 'img' as const } : { accessible: true };

/** Texts and signs side by side that a screen reader says as one sentence. Nothing in it can be pressed. */
export const Spoken = ({ words, ...view }: Props) => (
  <View {...asOne} aria-label={words} {...view} />
);
