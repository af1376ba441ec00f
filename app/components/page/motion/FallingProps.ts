import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface FallingProps {
  isFalling: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** One fall, in milliseconds. */
export const FALL = 1500;
/** How far above its place it begins, and how far below it ends, in points. */
export const HALF_WAY = 25;
