/*
 * Draws the gradient as a CSS background image, which overrides one given in `style`.
 */
import { View, type ViewStyle } from 'react-native';

import type { GradientProps } from './GradientProps';

export const Gradient = ({ colors, locations, to = 'bottom', style, ...others }: GradientProps) => {
  // Locations are fractions, so 'red' at 0.25 becomes 'red 25%'; without them the browser spaces
  // the colors evenly.
  const stops = colors.map((color, index) =>
    locations ? `${color} ${locations[index]! * 100}%` : color,
  );
  const backgroundImage = `linear-gradient(to ${to}, ${stops.join(', ')})`;
  return <View {...others} style={[style, { backgroundImage } as ViewStyle]} />;
};
