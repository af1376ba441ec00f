import type { ReactNode, Ref } from 'react';
import type { Insets, PressableProps, StyleProp, View, ViewStyle } from 'react-native';

export interface PressAreaProps extends Omit<
  PressableProps,
  'children' | 'disabled' | 'hitSlop' | 'onPress' | 'style'
> {
  ref?: Ref<View>;
  children?: ReactNode;
  /** While a promise that it answers is open, further presses do nothing. */
  onPress?: (() => unknown) | null;
  /** Milliseconds after a press in which the next one counts as the same tap. */
  delayTime?: number;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  /** Opacity while pressed. */
  onPressOpacity?: number;
  /** Lies over the content while pressed. */
  pressedLayer?: ReactNode;
  hitSlop?: Insets;
}

export const PRESSED_OPACITY = 0.7;
