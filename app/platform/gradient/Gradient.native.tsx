/*
 * Draws a gradient from the top left corner to the point that `to` selects, in fractions of the
 * view's size.
 */
import { LinearGradient } from 'expo-linear-gradient';

import type { GradientProps } from './GradientProps';

const ends = { bottom: { x: 0, y: 1 }, right: { x: 1, y: 0 }, 'bottom right': { x: 1, y: 1 } };

export const Gradient = ({ to = 'bottom', ...others }: GradientProps) => (
  <LinearGradient {...others} start={{ x: 0, y: 0 }} end={ends[to]} />
);
