import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

interface TransitionState {
  opacity: number;
  translateY?: number;
  scale?: number;
}

export interface TransitionViewProps {
  from?: TransitionState;
  to: TransitionState;
  duration: number;
  delay?: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}
