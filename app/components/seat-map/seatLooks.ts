import { type ColorKey, colors, fonts, metrics } from '#/config/theme';

import type { SeatState } from './seatRules';

export interface SeatButtonProps {
  code: string;
  /** The letter of a free seat, the initials of a held one. */
  text: string;
  /** What a screen reader says. */
  label: string;
  look: SeatState['look'];
  color: ColorKey;
  width: number;
  height: number;
  /** Its panel is open. */
  isPressed: boolean;
  isLocked: boolean;
  /** Seats that become beds stand in a shell with a higher wall on this side. */
  shell?: 'left' | 'right' | 'both';
  /** The one seat that the Tab key stops at; the arrows lead on from there. */
  isEntry: boolean;
  onPress: (code: string, event: unknown) => void;
}

export interface PlaceProps {
  text?: string;
  /** Both keep their identity, so that a place is drawn once. */
  box: ReturnType<typeof boxOf> | { width: number; height: number };
  type?: ReturnType<typeof textOf>;
}

const { scale } = metrics;

/** Seen from above, the passenger looks to the front: the thick edge is the back of the seat. */
const BACK = 5;
const LINE = 1.5;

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

export const boxOf = (props: Omit<SeatButtonProps, 'onPress' | 'code' | 'text' | 'label'>) => {
  const { look, color, width, height, isPressed, shell } = props;
  const { fill, line } = LOOKS[look](colors[color]);
  const wall = (side: 'left' | 'right') => (shell === side || shell === 'both' ? BACK : LINE);
  return {
    width,
    height,
    backgroundColor: fill,
    borderColor: line,
    borderStyle: look === 'barred' ? ('dashed' as const) : ('solid' as const),
    borderTopWidth: LINE,
    borderLeftWidth: wall('left'),
    borderRightWidth: wall('right'),
    borderBottomWidth: look === 'barred' ? LINE : BACK,
    borderRadius: Math.round(width / 4),
    boxShadow: isPressed ? `0 0 0 2px ${colors.WHITE}, 0 0 0 5px ${colors.QV_RED}` : undefined,
  };
};

export const textOf = ({
  look,
  color,
  width,
}: Pick<SeatButtonProps, 'look' | 'color' | 'width'>) => ({
  color: LOOKS[look](colors[color]).text,
  fontFamily: fonts.NEUEHAASUNICAPRO_MEDIUM,
  fontSize: width < 32 ? 12 : scale(14),
  textDecorationLine: look === 'barred' ? ('line-through' as const) : ('none' as const),
});
