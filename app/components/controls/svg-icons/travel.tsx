/*
 * Draws arrows, means of transport, baggage and cabin symbols. Icons made with defineColoredIcon
 * take their color from the caller and fall back to grey; the others have fixed colors. The cabin
 * icons share one passenger drawing and one box, and differ in the gold mark at the upper right.
 */
import { Circle, Path, Rect } from 'react-native-svg';

import { colors } from '#/config/theme';

import { defineIcon, defineColoredIcon } from './SvgIcon';

/**
 * The default of the icons that can be recolored, and the fixed color of two of the arrows.
 */
const GREY = colors.GREY_MEDIUM;
const GOLD = '#E3B256';

export const IconArrowBlue = defineIcon(
  { width: 13, height: 12 },
  <Path
    d="M1 6h10.5M7 1.5 11.5 6 7 10.5"
    stroke={colors.QV_DARK_BLUE}
    strokeOpacity={0.7}
    strokeWidth={1.5}
    strokeLinecap="round"
    strokeLinejoin="round"
  />,
);

/**
 * The view box is wider in proportion than the box, so the width sets the scale: 14.27 / 16 is
 * about 0.89. The drawing is then about 8 points high and centered in the 9.
 */
export const IconSimpleArrow = defineIcon(
  { width: 14.27, height: 9, viewBox: '0 0 16 9' },
  <Path
    d="M1 4.5h13.5M11 1l3.5 3.5L11 8"
    stroke={GREY}
    strokeWidth={1.3}
    strokeLinecap="round"
    strokeLinejoin="round"
  />,
);

/**
 * One path holds both arrows: the upper one points right at y = 4.5, the lower one left at y =
 * 11.5.
 */
export const IconDoubleArrow = defineIcon(
  { width: 11, height: 16 },
  <Path
    d="M1 4.5h9M7 1.5l3 3-3 3M10 11.5H1M4 8.5l-3 3 3 3"
    stroke={GREY}
    strokeWidth={1.3}
    strokeLinecap="round"
    strokeLinejoin="round"
  />,
);

/**
 * With evenodd, the opening of the handle and the two bars are holes that show the background,
 * whichever way their outlines run.
 */
export const IconBaggage = defineColoredIcon({ width: 20, height: 20 }, GREY, (color) => (
  <Path
    fill={color}
    fillRule="evenodd"
    d="M7 2.5A1.5 1.5 0 0 1 8.5 1h3A1.5 1.5 0 0 1 13 2.5V5h1.5A1.5 1.5 0 0 1 16 6.5v10a1.5 1.5 0 0 1-1.5 1.5v1h-1.5v-1H7v1H5.5v-1A1.5 1.5 0 0 1 4 16.5v-10A1.5 1.5 0 0 1 5.5 5H7ZM8.5 5h3V2.5h-3ZM7 8v7h1.5V8Zm4.5 0v7H13V8Z"
  />
));

/**
 * The plane points straight up and is symmetrical about x = 10.5, so another heading needs a
 * rotation from the caller.
 */
export const IconPlane = defineColoredIcon({ width: 21, height: 21 }, GREY, (color) => (
  <Path
    fill={color}
    d="M10.5 1c.9 0 1.5 1 1.5 2.2v4.3l7.5 4.6v2L12 11.8v4.1l2.2 1.7v1.5l-3.7-1.1-3.7 1.1v-1.5L9 15.9v-4.1l-7.5 2.3v-2L9 7.5V3.2C9 2 9.6 1 10.5 1Z"
  />
));

/**
 * The cross, the window and the centers of the wheels are evenodd holes, so a single color is
 * enough for the whole drawing.
 */
export const IconDoctor = defineColoredIcon({ width: 20, height: 20 }, GREY, (color) => (
  <Path
    fill={color}
    fillRule="evenodd"
    d="M1 5a1 1 0 0 1 1-1h10.5v3.5H16l3 3.7V15h-1.6a2.4 2.4 0 0 1-4.7 0H7.8a2.4 2.4 0 0 1-4.7 0H1ZM6 6v1.5H4.5v1.8H6v1.5h1.8V9.3h1.5V7.5H7.8V6Zm8 3v2.5h3L15.2 9ZM5.45 13.6a1 1 0 1 0 0 2 1 1 0 0 0 0-2Zm9.6 0a1 1 0 1 0 0 2 1 1 0 0 0 0-2Z"
  />
));

/**
 * The star and the dot are white shapes on top of the red, not holes, so they stay white on a
 * background of another color.
 */
export const IconPRBB = defineIcon(
  { width: 19, height: 12 },
  <>
    <Path fill={colors.QV_RED} d="M5 0h12.5A1.5 1.5 0 0 1 19 1.5v9a1.5 1.5 0 0 1-1.5 1.5H5L0 6Z" />
    <Path
      fill={colors.WHITE}
      d="m11.5 2.3 1.15 2.35 2.6.38-1.88 1.83.44 2.58-2.31-1.22-2.31 1.22.44-2.58-1.88-1.83 2.6-.38ZM4 5a1 1 0 1 0 0 2 1 1 0 0 0 0-2Z"
    />
  </>,
);

/**
 * Drawn for a view box of 25 by 25, with the upper right left free for the mark of each cabin
 * icon.
 */
const passenger = (
  <>
    <Circle cx={8} cy={8} r={2.6} fill={colors.QV_PURPLE} />
    <Path
      d="M7.5 12.5 9.5 18h6l3 4.5M4 9l3.5 12H14"
      stroke={colors.QV_PURPLE}
      strokeWidth={2.4}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </>
);
/**
 * Scales 25 units to 20 points, a factor of 0.8: the passenger's stroke of 2.4 appears 1.92 wide.
 */
const cabinIconBox = { width: 20, height: 20, viewBox: '0 0 25 25' };

export const IconAltiva = defineIcon(
  cabinIconBox,
  <>
    {passenger}
    <Path fill={GOLD} d="m13.5 3.5 2.5 2L18.5 2 21 5.5l2.5-2-1 6h-8Z" />
  </>,
);

/**
 * The star is centered on x = 18.5, like the marks of the other cabin icons, so the passenger can
 * stay in place for all of them.
 */
export const IconAltivaLight = defineIcon(
  cabinIconBox,
  <>
    {passenger}
    <Path
      fill={GOLD}
      d="m18.5 1.5 1.4 2.9 3.1.45-2.25 2.2.53 3.15-2.78-1.5-2.78 1.5.53-3.15L14 4.85l3.1-.45Z"
    />
  </>,
);

export const IconAltivaOne = defineIcon(
  cabinIconBox,
  <>
    {passenger}
    <Path fill={GOLD} d="M15.8 2h5.4L23.5 5l-5 6-5-6Z" />
  </>,
);

/**
 * The shackle runs down to y = 7, half a unit into the body that starts at 6.5, so no gap shows
 * between them. The white keyhole has to come last.
 */
export const IconPadLock = defineIcon(
  { width: 14, height: 16 },
  <>
    <Path
      d="M3.5 7V4.5a3.5 3.5 0 0 1 7 0V7"
      stroke={colors.QV_DARK_BLUE}
      strokeWidth={1.7}
      strokeLinecap="round"
    />
    <Rect x={1} y={6.5} width={12} height={9} rx={2} fill={colors.QV_DARK_BLUE} />
    <Path d="M7 9.5a1.2 1.2 0 0 1 .6 2.24V13H6.4v-1.26A1.2 1.2 0 0 1 7 9.5Z" fill={colors.WHITE} />
  </>,
);
