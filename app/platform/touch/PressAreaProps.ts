import type { ReactNode, Ref } from 'react';
import type { Insets, PressableProps, StyleProp, View, ViewStyle } from 'react-native';

export interface PressAreaProps extends Omit<
  PressableProps,
  'children' | 'disabled' | 'hitSlop' | 'onPress' | 'style'
> {
  ref?: Ref<View>;
  children?: ReactNode;
  /** If it returns a promise, further presses are ignored until that settles. */
  onPress?: (() => unknown) | null;
  delayTime?: number;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  onPressOpacity?: number;
  pressedLayer?: ReactNode;
  hitSlop?: Insets;
}

export const PRESSED_OPACITY = 0.7;
