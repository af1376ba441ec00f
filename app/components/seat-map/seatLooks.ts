import { colors, fonts, metrics } from '#/config/theme';

import { type CabinSection, NUMBER_HEIGHT, RING_WIDTH } from './cabin';
import type { SeatState } from './seatRules';

export type SeatLook = SeatState['look'];

interface InSection {
  /** Gives the sizes. */
  section: Pick<CabinSection, 'seatWidth' | 'seatHeight' | 'aisleWidth' | 'pitch'>;
}

export interface SeatButtonProps extends InSection {
  code: string;
  /** The letter of a free seat, the initials of a held one. */
  text: string;
  /** What a screen reader says. */
  label: string;
  look: SeatLook;
  /** A value. */
  color: string;
  /** Its panel is open. */
  isPressed: boolean;
  isLocked: boolean;
  /** Seats that become beds stand in a shell with a higher wall on this side. */
  shell?: 'left' | 'right' | 'both';
  /** The one seat that the Tab key stops at; the arrows lead on from there. */
  isEntry: boolean;
  onPress: (code: string, event: unknown) => void;
}

/** What stands in a row beside the seats that can be pressed. */
export interface PlaceProps extends InSection {
  kind: SeatLook | 'aisle' | 'gap';
  text?: string;
  color?: string;
}

/** Seen from above, the passenger looks to the front: the thick edge is the back of the seat. */
export const BACK = 5;
const LINE = 1.5;
export const RING = `0 0 0 2px ${colors.WHITE}, 0 0 0 ${RING_WIDTH}px ${colors.QV_RED}`;

const LOOKS = {
  free: (color: string) => ({ fill: colors.WHITE, line: color, text: color }),
  held: (color: string) => ({ fill: color, line: color, text: colors.WHITE }),
  barred: () => ({ fill: colors.WHITE, line: colors.GREY_MEDIUM, text: colors.GREY }),
  taken: () => ({
    fill: colors.GREY_LIGHT_EXTRA,
    line: colors.GREY_LIGHT_EXTRA,
    text: colors.GREY,
  }),
};

export const boxOf = (look: SeatLook, color: string) => {
  const { fill, line } = LOOKS[look](color);
  return {
    backgroundColor: fill,
    borderColor: line,
    borderStyle: look === 'barred' ? ('dashed' as const) : ('solid' as const),
    borderWidth: LINE,
    borderBottomWidth: look === 'barred' ? LINE : BACK,
  };
};

export const textOf = (look: SeatLook, color: string) => ({
  color: LOOKS[look](color).text,
  textDecorationLine: look === 'barred' ? ('line-through' as const) : ('none' as const),
});

export const seatFont = { fontFamily: fonts.NEUEHAASUNICAPRO_MEDIUM } as const;
export const numberFont = {
  color: colors.GREY,
  fontFamily: fonts.NEUEHAASUNICAPRO_REGULAR,
  fontSize: 12,
  lineHeight: NUMBER_HEIGHT,
} as const;

/** How far below the row before it the number of a row stands. */
export const numberTop = ({ pitch, seatHeight }: InSection['section']): number =>
  pitch - seatHeight - RING_WIDTH - NUMBER_HEIGHT;

export const fontSizeIn = ({ seatWidth }: { seatWidth: number }): number =>
  seatWidth < 32 ? 12 : metrics.scale(14);
