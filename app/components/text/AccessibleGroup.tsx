import { Platform, View, type ViewProps } from 'react-native';

interface Props extends ViewProps {
  label: string;
}

const groupProps = Platform.OS === 'web' ? { role: 'img' as const } : { accessible: true };

/**
 * Lets screen readers read several texts and icons as one sentence. Nothing inside can be pressed.
 */
export const AccessibleGroup = ({ label, ...view }: Props) => (
  <View {...groupProps} aria-label={label} {...view} />
);
