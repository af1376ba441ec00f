import { Platform, View, type ViewProps } from 'react-native';

interface Props extends ViewProps {
  /** The whole of it, as one would read it out. */
  label: string;
}

const groupProps = Platform.OS === 'web' ? { role: 'img' as const } : { accessible: true };

/** Texts and signs side by side that a screen reader says as one sentence. Nothing in it can be pressed. */
export const AccessibleGroup = ({ label, ...view }: Props) => (
  <View {...groupProps} aria-label={label} {...view} />
);
