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
  flip?: boolean;
  onPress?: (() => void) | null;
  accessibilityLabel?: string;
}

const Icon = ({
  name,
  color = 'GREY',
  size = 15,
  lineHeight = 10,
  style,
  flip = false,
  onPress,
  accessibilityLabel,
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
      // Icons have boxes of a fixed size, which do not grow with the font scale.
      allowFontScaling={false}
      style={[
        {
          fontFamily: fonts.NORV_ICON,
          fontSize: size,
          lineHeight,
          color: colors[color],
        },
        flip && styles.flipped,
        // Phones clip a glyph that is higher than its line. The line gets the glyph's height here,
        // and the negative margins keep the layout.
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
