import { colors, fonts, metrics } from '#/config/theme';
import { getFontShrinkFactor } from '#/platform/font-scale';

import { seatSizes } from './aircraft';
import { type CabinSection, ROW_NUMBER_HEIGHT, ROW_MARGIN } from './cabin';
import type { SeatState } from './seatRules';

export type SeatLook = SeatState['look'];

interface InSection {
  section: Pick<CabinSection, 'size' | 'seatWidth' | 'seatHeight' | 'aisleWidth' | 'pitch'>;
}

/** Side of the wall in the shell around a lie-flat seat. */
export type Shell = 'left' | 'right' | 'none';

export interface SeatButtonProps extends InSection {
  code: string;
  /** The seat's letter, or the initials of the traveler who has selected it. */
  text: string;
  label: string;
  look: SeatLook;
  color: string;
  isPressed: boolean;
  isLocked: boolean;
  shell?: Shell;
  /** True for the only seat that the Tab key focuses. The arrow keys lead on from there. */
  isTabStop: boolean;
  onPress: (code: string, event: unknown) => void;
}

export interface SeatmapCellProps extends InSection {
  kind: SeatLook | 'aisle' | 'gap';
  text?: string;
  color?: string;
  shell?: Shell;
}

const grayedOut = {
  fill: colors.GREY_LIGHT_EXTRA,
  line: colors.GREY_LIGHT_EXTRA,
  text: colors.GREY,
};

const LOOKS = {
  available: (color: string) => ({ fill: colors.WHITE, line: color, text: color }),
  selected: (color: string) => ({ fill: color, line: color, text: colors.WHITE }),
  restricted: () => grayedOut,
  occupied: () => grayedOut,
};

export const isSelectable = (look: SeatLook): boolean =>
  look === 'available' || look === 'selected';

export const getSeatBoxStyle = (look: SeatLook, color: string) => {
  const { fill, line } = LOOKS[look](color);
  return { backgroundColor: fill, borderColor: line };
};

export const getSeatTextStyle = (look: SeatLook, color: string) => ({
  color: LOOKS[look](color).text,
});

export const BED_FONT_SCALE = 0.85;

export const getSizeSpec = ({ size }: InSection['section']) => seatSizes[size];

export const getSeatFontSize = ({ size }: InSection['section']): number =>
  metrics.scale(seatSizes[size].letter);

export const seatFont = { fontFamily: fonts.NEUEHAASUNICAPRO_REGULAR } as const;
/** Above this font scale, a row number would overlap the seats below it. */
const numberScale = getFontShrinkFactor(1.3);
export const rowNumberFont = {
  color: colors.GREY,
  fontFamily: fonts.NEUEHAASUNICAPRO_MEDIUM,
  fontSize: metrics.scale(20) * numberScale,
  lineHeight: ROW_NUMBER_HEIGHT * numberScale,
} as const;
export const rowNumberPosition = { position: 'absolute', top: ROW_MARGIN, left: 10 } as const;

/**
 * Returns the SVG paths of a lie-flat seat, from back to front. A seat that cannot be selected has
 * a cross instead of its letter.
 */
export const bedShapes = (shell: Shell, look: SeatLook): readonly string[] => [
  'M1 19a17 17 0 0 1 34 0v31a11 11 0 0 1-11 11H12a11 11 0 0 1-11-11Z',
  {
    left: 'M1 18a17 17 0 0 1 34 0h-5a12 12 0 0 0-24 0v37h-5Z',
    right: 'M35 18a17 17 0 0 0-34 0h5a12 12 0 0 1 24 0v37h5Z',
    none: 'M1 18a17 17 0 0 1 34 0h-5a12 12 0 0 0-24 0Z',
  }[shell],
  'M7.5 48h21a6.5 6.5 0 0 1 0 13h-21a6.5 6.5 0 0 1 0-13Z',
  ...(isSelectable(look) ? [] : ['M11 25l14 14M25 25l-14 14']),
];

export const bedColors = (look: SeatLook, isPressed = false) => {
  const color = colors.FARE_ALTIVA_PURPLE;
  if (!isSelectable(look))
    return { fill: colors.WHITE, line: colors.GREY_LIGHT, text: colors.GREY };
  const isFilled = isPressed || look === 'selected';
  return {
    fill: isFilled ? color : colors.WHITE,
    line: isFilled ? colors.FARE_ALTIVA_LINE_COLOR : color,
    text: isFilled ? colors.WHITE : color,
  };
};
