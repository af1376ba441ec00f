/*
 * Draws symbols for warnings, protection and form controls as components with a fixed box.
 * Drawings that more than one icon needs are kept apart: `warning` is a shared element, and
 * `protection` is a function of its two colors. The drawings passed to defineIcon are built when
 * the module loads, so they read the theme's colors once.
 */
import { Circle, Path, Rect } from 'react-native-svg';

import { colors } from '#/config/theme';

import { defineIcon, defineColoredIcon } from './SvgIcon';

const AMBER = '#FBAF28';

/**
 * Drawn on a grid of 20 by 20, which an icon that uses it must have as its view box. The last
 * stroke is only 0.1 long; its round caps make it the dot of the exclamation mark.
 */
const warning = (
  <>
    <Path
      fill={AMBER}
      d="M8.7 2.25a1.5 1.5 0 0 1 2.6 0l7.5 13a1.5 1.5 0 0 1-1.3 2.25h-15a1.5 1.5 0 0 1-1.3-2.25Z"
    />
    <Path
      d="M10 7v4.5M10 14.3v.1"
      stroke={colors.QV_BRAND_BLUE}
      strokeWidth={1.8}
      strokeLinecap="round"
    />
  </>
);

export const IconWarningTriangle = defineIcon({ width: 20, height: 20 }, warning);

/**
 * Keeps the view box of the shared drawing in a smaller box. SVG scales by the smaller ratio, 15 /
 * 20 = 0.75, so the drawing measures 15 by 15 and leaves half a point free above and below.
 */
export const IconWarningOnHoldFarelook = defineIcon(
  { width: 15, height: 16, viewBox: '0 0 20 20' },
  warning,
);

/**
 * Has larger paths of its own instead of the shared drawing. The disc's center, 48.5 and 44.5, is
 * the middle of the box.
 */
export const IconWarning = defineIcon(
  { width: 97, height: 89 },
  <>
    <Circle cx={48.5} cy={44.5} r={44} fill={colors.QV_LIGHT_BLUE_ULTRA} />
    <Path fill={AMBER} d="M45 22a4 4 0 0 1 7 0l20 35a4 4 0 0 1-3.5 6h-40a4 4 0 0 1-3.5-6Z" />
    <Path
      d="M48.5 35v12M48.5 54v.2"
      stroke={colors.QV_BRAND_BLUE}
      strokeWidth={4.5}
      strokeLinecap="round"
    />
  </>,
);

/**
 * Later elements cover earlier ones. The triangle reaches x = 39 while the card ends at 35, and
 * its white stroke sets it off from the red.
 */
export const IconCardAltiva = defineIcon(
  { width: 40, height: 28 },
  <>
    <Rect x={1} y={1} width={34} height={23} rx={3} fill={colors.QV_RED} />
    <Circle cx={10} cy={9.5} r={3} fill={colors.WHITE} />
    <Path d="M4.5 19a5.5 5.5 0 0 1 11 0Z" fill={colors.WHITE} />
    <Path d="M20 8h10M20 12.5h7" stroke={colors.WHITE} strokeWidth={2} strokeLinecap="round" />
    <Path fill={AMBER} stroke={colors.WHITE} d="M30.5 13.2 39 27.5H22Z" strokeLinejoin="round" />
    <Path
      d="M30.5 18.5v4M30.5 25v.1"
      stroke={colors.QV_BRAND_BLUE}
      strokeWidth={1.6}
      strokeLinecap="round"
    />
  </>,
);

/**
 * The square starts at y = 0.5, so its middle is 10.5, which is also the middle of the bar: 9.25 +
 * 2.5 / 2.
 */
export const IconCheckboxIndeterminate = defineIcon(
  { width: 20, height: 21 },
  <>
    <Rect y={0.5} width={20} height={20} rx={5} fill={colors.QV_LIGHT_BLUE} />
    <Rect x={5} y={9.25} width={10} height={2.5} rx={1.25} fill={colors.QV_SNOW_GRAY} />
  </>,
);

/**
 * The color goes to the stroke, since the cross consists of two lines without an area to fill.
 */
export const IconClose = defineColoredIcon(
  { width: 18, height: 18 },
  colors.QV_BRAND_BLUE,
  (color) => (
    <Path d="m2 2 14 14M16 2 2 16" stroke={color} strokeWidth={1.5} strokeLinecap="round" />
  ),
);

export const IconNoProtectionRed = defineIcon(
  { width: 8, height: 8 },
  <>
    <Circle cx={4} cy={4} r={4} fill={colors.QV_RED} />
    <Path d="M4 1.9v2.5M4 5.95v.05" stroke={colors.WHITE} strokeWidth={1} strokeLinecap="round" />
  </>,
);

/**
 * The coordinates fill 8 by 9, so a box of that size needs no view box. The check comes second, or
 * the shield would hide it.
 */
const protection = (shield: string, check: string) => (
  <>
    <Path fill={shield} d="M4 0 8 1.5v2.6C8 6.4 6.4 8.3 4 9 1.6 8.3 0 6.4 0 4.1V1.5Z" />
    <Path
      d="M2.3 4.5 3.6 5.8 5.9 3.3"
      stroke={check}
      strokeWidth={0.9}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </>
);

export const IconProtection = defineIcon(
  { width: 8, height: 9 },
  protection(colors.QV_GREEN, colors.WHITE),
);

export const IconProtectionWhite = defineIcon(
  { width: 8, height: 9 },
  protection(colors.WHITE, colors.QV_GREEN),
);

/**
 * The second row repeats the first 9 units lower, at 18.5 instead of 9.5. The frame's stroke is 2
 * wide and centered on its edge, so it reaches one unit beyond the rectangle and still fits the
 * box.
 */
export const IconRecoveryInformation = defineIcon(
  { width: 30, height: 28 },
  <>
    <Rect x={2} y={1} width={26} height={26} rx={4} stroke={colors.QV_LIGHT_BLUE} strokeWidth={2} />
    <Path
      d="m6.5 9.5 2 2 3.5-4M15.5 9.5H23M6.5 18.5l2 2 3.5-4M15.5 18.5H23"
      stroke={colors.QV_LIGHT_BLUE}
      strokeWidth={2}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </>,
);
