import { memo, type ReactNode } from 'react';
import {
  type StyleProp,
  StyleSheet,
  Text,
  type TextProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';

import {
  type ColorKey,
  colors,
  fonts,
  type GlyphName,
  LARGEST_TYPE,
  metrics,
} from '#/config/theme';

import { Icon } from '../icon';
import { Touchable } from '../touchable';
import { slopFor } from '../touchable/hitSlop';

export interface LinkProps extends Omit<TextProps, 'onPress' | 'style'> {
  children?: ReactNode;
  onPress?: () => unknown;
  color?: ColorKey;
  fontWeight?: 'LIGHT' | 'REGULAR' | 'MEDIUM' | 'BOLD';
  fontSize?: number;
  lineHeight?: number;
  /** A hairline under the text. */
  underline?: boolean;
  /** An empty text takes the colour of the link. */
  underlineColor?: ColorKey | '';
  marginUnderline?: number;
  icon?: GlyphName;
  textAlign?: TextStyle['textAlign'];
  /** Laid over the row and over the text. */
  style?: StyleProp<ViewStyle & TextStyle>;
  containerStyles?: StyleProp<ViewStyle>;
  /** Class of the text for session recording. */
  fsClass?: string;
}

const ignore = (): void => undefined;

/** A piece of text that can be pressed. */
const Link = ({
  children,
  onPress = ignore,
  color = 'QV_LIGHT_BLUE',
  fontWeight = 'REGULAR',
  fontSize = 14 * metrics.scaleCoefficient,
  lineHeight,
  underline = false,
  underlineColor = 'QV_LIGHT_BLUE',
  marginUnderline = 4 * metrics.scaleCoefficient,
  icon,
  textAlign,
  style,
  containerStyles,
  fsClass: _fsClass,
  testID,
  accessibilityLabel,
  ...textProps
}: LinkProps) => {
  const paint = colors[color];
  return (
    <Touchable
      accessibilityRole="link"
      accessibilityLabel={accessibilityLabel}
      testID={testID}
      onPress={onPress}
      hitSlop={slopFor(lineHeight ?? fontSize * 1.2)}
      style={[styles.row, style, containerStyles]}
    >
      {icon && <Icon name={icon} color={color} size={22} lineHeight={26} style={styles.icon} />}
      <View style={styles.column}>
        <Text
          maxFontSizeMultiplier={LARGEST_TYPE}
          {...textProps}
          style={[
            styles.text,
            { fontFamily: fonts[`NEUEHAASUNICAPRO_${fontWeight}`], fontSize, lineHeight },
            paint && { color: paint, textDecorationColor: paint },
            textAlign && { textAlign },
            style,
          ]}
        >
          {children}
        </Text>
        {underline && (
          <View
            style={[
              styles.rule,
              { marginTop: marginUnderline, backgroundColor: colors[underlineColor || color] },
            ]}
          />
        )}
      </View>
    </Touchable>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  column: { flexShrink: 1 },
  icon: { marginRight: 5 },
  text: { color: colors.blue_01 },
  rule: { height: StyleSheet.hairlineWidth, width: '100%' },
});

export default memo(Link);
