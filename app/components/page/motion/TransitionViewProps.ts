import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

interface TransitionState {
  opacity: number;
  /** How far below its place in the layout, in points. */
  translateY?: number;
  /** Its share of its own size. */
  scale?: number;
}

export interface TransitionViewProps {
  /** Where it begins when it is first drawn. Without it, it stands where it is to be. */
  from?: TransitionState;
  /** Where it is to be. Another place makes it move there. */
  to: TransitionState;
  /** In milliseconds, as is `delay`. */
  duration: number;
  delay?: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}
