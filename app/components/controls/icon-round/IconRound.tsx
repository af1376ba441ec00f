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
  /** Twice the corner radius. Changes after the first render have no effect. */
  borderRadiusWidth?: number;
}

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
