import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface PulseProps {
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** From full to half opacity, in milliseconds. */
export const PULSE_DURATION_MS = 800;
