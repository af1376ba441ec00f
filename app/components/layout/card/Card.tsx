/*
 * Draws a rounded box with a shadow and turns its spacing props into styles. `style` comes last
 * and overrides them; other view props, children included, go to the view unchanged.
 */
import { memo } from 'react';
import { type StyleProp, View, type ViewProps, type ViewStyle } from 'react-native';

import { colors, global, metrics } from '#/config/theme';

export interface CardProps extends ViewProps {
  /** A CSS color, not a `ColorKey`. */
  color?: string;
  /**
   * Default for both directions: 20 with a `paddingVertical` of 8 gives 20 at the sides and 8
   * above and below.
   */
  padding?: number;
  paddingHorizontal?: number;
  paddingVertical?: number;
  /**
   * Sets the sides only, since `marginTop` and `marginBottom` have their own default of 0.
   */
  margin?: number;
  marginHorizontal?: number;
  marginTop?: number;
  marginBottom?: number;
  style?: StyleProp<ViewStyle>;
}

const Card = ({
  color = colors.WHITE,
  padding = 20,
  paddingHorizontal = padding,
  paddingVertical = padding,
  margin = 0,
  marginHorizontal,
  marginTop = 0,
  marginBottom = 0,
  style,
  ...others
}: CardProps) => (
  <View
    {...others}
    style={[
      global.shadow,
      {
        borderRadius: metrics.borderRadius,
        backgroundColor: color,
        paddingHorizontal,
        paddingVertical,
        marginHorizontal: marginHorizontal || margin,
        marginTop,
        marginBottom,
      },
      style,
    ]}
  />
);

export default memo(Card);
