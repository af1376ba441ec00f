import { memo } from 'react';
import { type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native';

import { type ColorKey, colors, fonts, IconGlyphs, type GlyphName } from '#/config/theme';

import { getGlyphLabel } from './glyphLabels';
import { usePressableText } from '../touchable/usePressableText';
import { Spinner } from './Spinner';

export interface IconProps {
  name: GlyphName;
  color?: ColorKey;
  size?: number;
  lineHeight?: number;
  style?: StyleProp<TextStyle>;
  /** Mirrors the glyph, so that an arrow to the left points to the right. */
  flip?: boolean;
  onPress?: (() => void) | null;
  /** What a screen reader says where the glyph can be pressed or stands alone for something. */
  accessibilityLabel?: string;
  testID?: string;
}

/** A glyph of the icon font by its name. */
const Icon = ({
  name,
  color = 'GREY',
  size = 15,
  lineHeight = 10,
  style,
  flip = false,
  onPress,
  accessibilityLabel,
  testID,
}: IconProps) => {
  const pressable = usePressableText(onPress);
  if (name === 'LOADING') return <Spinner color={color} />;

  const label = accessibilityLabel ?? (onPress ? getGlyphLabel(name) : undefined);
  return (
    <Text
      role={label ? 'img' : undefined}
      {...pressable}
      aria-hidden={!label && !onPress}
      accessibilityLabel={label}
      testID={testID}
      // Glyphs stand in boxes of their own size, which large texts do not widen.
      allowFontScaling={false}
      style={[
        {
          fontFamily: fonts.NORV_ICON,
          fontSize: size,
          lineHeight,
          color: colors[color],
        },
        flip && styles.flipped,
        // Phones cut off what reaches beyond its line: it reaches into the margins instead.
        lineHeight < size && { lineHeight: size, marginVertical: (lineHeight - size) / 2 },
        style,
      ]}
    >
      {IconGlyphs[name]}
    </Text>
  );
};

const styles = StyleSheet.create({ flipped: { transform: [{ scaleX: -1 }] } });

export default memo(Icon);
