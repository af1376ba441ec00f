import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface BeatingProps {
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** From full to half opacity, in milliseconds. */
export const BEAT = 800;
