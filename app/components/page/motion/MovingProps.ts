import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

interface Place {
  opacity: number;
  /** How far below its place in the layout, in points. */
  translateY?: number;
  /** Its share of its own size. */
  scale?: number;
}

export interface MovingProps {
  /** Where it begins when it is first drawn. Without it, it stands where it is to be. */
  from?: Place;
  /** Where it is to be. Another place makes it move there. */
  to: Place;
  /** In milliseconds, as is `delay`. */
  duration: number;
  delay?: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}
