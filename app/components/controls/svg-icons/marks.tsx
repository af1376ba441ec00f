import Svg, { Path, Text } from 'react-native-svg';

import { colors, fonts } from '#/config/theme';

import { defineIcon } from './SvgIcon';

/** The wing of the airline's logo, on 40 by 35. */
const WING =
  'M1 25.5C9.5 25.2 16.5 22 22.6 16.5 27.8 11.8 32 6.6 39 2.5 37.5 10.6 34 18 28.2 23.6 20.8 30.7 11.5 33.5 1 33Z';

interface LogoProps {
  width: number;
  height: number;
}

/** The logo where the frequent-flyer programme or its points are meant. */
export const KorvelBlue = ({ width, height }: LogoProps) => (
  <Svg
    width={width / 2}
    height={height}
    // The wing in its middle, at half its size.
    viewBox={`${20 - width / 2} ${17.5 - height} ${width} ${height * 2}`}
    fill="none"
  >
    <Path d={WING} fill={colors.QV_DARK_BLUE} />
  </Svg>
);

export const KorvelWhite = () => (
  <Svg width={40} height={35} viewBox="0 0 40 35" fill="none">
    <Path d={WING} fill={colors.WHITE} />
  </Svg>
);

/** The word mark of the frequent-flyer programme, beside words that name it. */
export const FullQVRewardsBlue = ({ width, height }: LogoProps) => (
  <Svg width={width} height={height} viewBox="0 0 250 40" aria-hidden>
    <Path d={WING} fill={colors.QV_LIGHT_BLUE} transform="translate(0 4) scale(.9)" />
    <Text
      x={46}
      y={28}
      fontSize={24}
      fontFamily={fonts.NEUEHAASUNICAPRO_BOLD}
      fill={colors.QV_DARK_BLUE}
    >
      norvane
    </Text>
    <Text
      x={146}
      y={28}
      fontSize={24}
      fontFamily={fonts.NEUEHAASUNICAPRO_LIGHT}
      fill={colors.QV_DARK_BLUE}
    >
      rewards
    </Text>
  </Svg>
);

/** The same beside the programme's terms. */
export const IconRiviDidazo = defineIcon(
  { width: 173, height: 28 },
  <>
    <Path d={WING} fill={colors.QV_ORANGE} transform="translate(0 4) scale(.62)" />
    <Text x={34} y={20} fontSize={16} fontFamily={fonts.NEUEHAASUNICAPRO_MEDIUM} fill="#475C6D">
      Norvane Rewards
    </Text>
  </>,
);
