import { Platform } from 'react-native';

/** What a text needs to work as a button, by the keyboard too where there is one. */
export const pressableText = (onPress: () => void) => {
  const props = { role: 'button' as const, onPress: () => onPress() };
  if (Platform.OS !== 'web') return props;
  return {
    ...props,
    tabIndex: 0 as const,
    onKeyDown: (event: { key: string; preventDefault(): void }) => {
      if (event.key !== 'Enter' && event.key !== ' ') return;
      event.preventDefault();
      onPress();
    },
  };
};
