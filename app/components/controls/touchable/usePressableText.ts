import { Platform } from 'react-native';

import { useSinglePress } from '#/platform/touch/useSinglePress';

export const usePressableText = (onPress?: (() => unknown) | null) => {
  const press = useSinglePress(onPress);
  if (!onPress) return undefined;
  const props = {
    role: 'button' as const,
    onPress: press,
  };
  if (Platform.OS !== 'web') return props;
  return {
    ...props,
    tabIndex: 0 as const,
    onKeyDown: (event: { key: string; preventDefault(): void }) => {
      if (event.key !== 'Enter' && event.key !== ' ') return;
      event.preventDefault();
      press();
    },
  };
};
