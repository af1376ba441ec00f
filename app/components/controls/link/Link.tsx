/*
 * Renders a text link as a Touchable row with an optional icon before the text. Touchable takes
 * the press, the role and the label, while the remaining text props go to the inner Text.
 */
import type { ReactNode } from 'react';
import {
  type StyleProp,
  StyleSheet,
  Text,
  type TextProps,
  type TextStyle,
  type ViewStyle,
} from 'react-native';

import {
  type ColorKey,
  colors,
  fonts,
  type GlyphName,
  MAX_FONT_SCALE,
  metrics,
} from '#/config/theme';

import Icon from '../icon/Icon';
import Touchable from '../touchable/Touchable';
import { getHitSlop } from '../touchable/getHitSlop';
import { memoExceptOnPress } from '../touchable/memoExceptOnPress';

export interface LinkProps extends Omit<TextProps, 'onPress' | 'style'> {
  children?: ReactNode;
  onPress?: () => unknown;
  color?: ColorKey;
  fontWeight?: 'LIGHT' | 'REGULAR' | 'MEDIUM' | 'BOLD';
  fontSize?: number;
  /**
   * Without it, the hit slop assumes 1.2 times the font size: a size of 14 gives 16.8, so 14
   * points are added above and below.
   */
  lineHeight?: number;
  /**
   * underlineColor has an effect only if this is set.
   */
  underline?: boolean;
  /** An empty text stands for the color of the link. */
  underlineColor?: ColorKey | '';
  icon?: GlyphName;
  textAlign?: TextStyle['textAlign'];
  /** Applied to both the row and the text. */
  style?: StyleProp<ViewStyle & TextStyle>;
  /**
   * Applied to the row alone and after `style`, so it wins where both set the same property.
   */
  containerStyles?: StyleProp<ViewStyle>;
}

/**
 * Keeps a link without onPress pressable: Touchable disables an element that has no handler and
 * gives it no button role.
 */
const noop = (): void => undefined;

const Link = ({
  children,
  onPress = noop,
  color = 'QV_LIGHT_BLUE',
  fontWeight = 'REGULAR',
  fontSize = 14 * metrics.scaleCoefficient,
  lineHeight,
  underline = false,
  underlineColor = 'QV_LIGHT_BLUE',
  icon,
  textAlign,
  style,
  containerStyles,
  accessibilityLabel,
  ...textProps
}: LinkProps) => {
  // If the key gives no color value, blue_01 from styles.text stays in force.
  const colorValue = colors[color];
  return (
    <Touchable
      accessibilityRole="link"
      accessibilityLabel={accessibilityLabel}
      onPress={onPress}
      hitSlop={getHitSlop(lineHeight ?? fontSize * 1.2)}
      style={[styles.row, style, containerStyles]}
    >
      {icon && <Icon name={icon} color={color} size={22} lineHeight={26} style={styles.icon} />}
      <Text
        maxFontSizeMultiplier={MAX_FONT_SCALE}
        {...textProps}
        style={[
          styles.text,
          { fontFamily: fonts[`NEUEHAASUNICAPRO_${fontWeight}`], fontSize, lineHeight },
          colorValue && { color: colorValue },
          underline && styles.underlined,
          underline && { textDecorationColor: colors[underlineColor || color] },
          textAlign && { textAlign },
          style,
        ]}
      >
        {children}
      </Text>
    </Touchable>
  );
};

/**
 * flexShrink lets a long text wrap beside the icon instead of running past the end of the row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  icon: { marginRight: 5 },
  text: { flexShrink: 1, color: colors.blue_01 },
  underlined: { textDecorationLine: 'underline' },
});

export default memoExceptOnPress(Link);
