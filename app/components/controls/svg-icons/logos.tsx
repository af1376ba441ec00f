/*
 * Draws the same wing path in a blue and a white logo. The blue one centers its view box on the
 * point 20, 17.5 and shows the wing at half scale.
 */
import Svg, { Path } from 'react-native-svg';

import { colors } from '#/config/theme';

const WING =
  'M1 25.5C9.5 25.2 16.5 22 22.6 16.5 27.8 11.8 32 6.6 39 2.5 37.5 10.6 34 18 28.2 23.6 20.8 30.7 11.5 33.5 1 33Z';

interface LogoProps {
  /**
   * KorvelBlue is only half as wide as this: 40 by 35 gives an element of 20 by 35 with the view
   * box "0 -17.5 40 70".
   */
  width: number;
  height: number;
}

/** Stands for the loyalty program and its points. */
export const KorvelBlue = ({ width, height }: LogoProps) => (
  <Svg
    width={width / 2}
    height={height}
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
