import type { ViewProps } from 'react-native';

export interface GradientProps extends ViewProps {
  colors: readonly [string, string, ...string[]];
  /** Where each colour stands, from 0 to 1; evenly where left out. */
  locations?: readonly [number, number, ...number[]];
  /** Where the last colour lies. */
  to?: 'bottom' | 'right' | 'bottom right';
}
