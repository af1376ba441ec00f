import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface FallingViewProps {
  isFalling: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** One fall, in milliseconds. */
export const FALL_DURATION_MS = 1500;
/** How far above its place it begins, and how far below it ends, in points. */
export const FALL_OFFSET = 25;
