import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface FallingViewProps {
  isFalling: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

export const FALL_DURATION_MS = 1500;
/** Then the view is hidden, because an animation without end would cost battery. */
export const FALL_COUNT = 5;
/** Points between the position in the layout and the start or end of a fall. */
export const FALL_OFFSET = 25;
