import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

interface TransitionState {
  opacity: number;
  /** Distance below the position in the layout, in points. */
  translateY?: number;
  scale?: number;
}

export interface TransitionViewProps {
  from?: TransitionState;
  to: TransitionState;
  /** Both `duration` and `delay` are in milliseconds. */
  duration: number;
  delay?: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}
