/*
 * Props shared by both gradient implementations: at least two colors, and optional locations that
 * match them by index.
 */
import type { ViewProps } from 'react-native';

export interface GradientProps extends ViewProps {
  colors: readonly [string, string, ...string[]];
  locations?: readonly [number, number, ...number[]];
  to?: 'bottom' | 'right' | 'bottom right';
}
