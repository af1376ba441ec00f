import { memo, useState } from 'react';
import { View } from 'react-native';

import { type ColorKey, colors, type GlyphName } from '#/config/theme';

import Icon from '../icon/Icon';

interface IconRoundProps {
  size: number;
  icon: GlyphName;
  color?: ColorKey;
  background?: ColorKey;
  iconSize?: number;
  /** The corner radius is half of this. It is settled when the icon is first shown. */
  borderRadiusWidth?: number;
}

/** A glyph in the middle of a coloured box with round corners. */
const IconRound = ({
  size,
  icon,
  color = 'QV_LIGHT_BLUE',
  background = 'TRANSPARENT',
  iconSize = 15,
  borderRadiusWidth = 50,
}: IconRoundProps) => {
  const [borderRadius] = useState(borderRadiusWidth / 2);
  return (
    <View
      aria-hidden
      style={{
        width: size,
        height: size,
        borderRadius,
        backgroundColor: colors[background],
        alignItems: 'center',
        justifyContent: 'center',
      }}
    >
      <Icon name={icon} color={color} size={iconSize} lineHeight={iconSize} />
    </View>
  );
};

export default memo(IconRound);
