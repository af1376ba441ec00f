/*
 * Holds the fixed data by which seat maps are drawn: which drawing an aircraft code belongs to,
 * the sizes of seats, the geometry of each cabin and the color of each section. `getDrawingType`
 * leads from a code to a drawing, whose name is the key into `aircraftGeometryMap`, whose `seats`
 * in turn name entries of `seatSizes`.
 */
import type { SeatType } from '#/models/cart/seatClasses';

import type { ColorKey } from '#/config/theme';

/**
 * A code should stand in one list only, since the lookup takes the first drawing that has it.
 */
const CODES_BY_DRAWING = {
  AIRCRAFT_E70: ['E70'],
  AIRCRAFT_E75: ['E5S', 'E75', 'E7S'],
  AIRCRAFT_E90: ['E90', 'E92', 'E95', 'E9S', 'E9A', 'E9B', 'M7D'],
  AIRCRAFT_737_700: ['737', '37S'],
  AIRCRAFT_737_800: ['38A', '38S', '3S8', '738', '73H', '7S8', '7M8', 'JC2'],
  AIRCRAFT_737_900: ['7M9'],
  AIRCRAFT_772: ['772', '77L'],
  AIRCRAFT_777: ['773', '777', '77D', '77E'],
  AIRCRAFT_787_800: ['783', '787'],
  AIRCRAFT_788_800: ['788'],
  AIRCRAFT_787_900: ['789', '89S'],
} as const;

/**
 * Derived from the table, so a new drawing there doesn't compile until `aircraftGeometryMap` has
 * an entry for it.
 */
export type DrawingType = keyof typeof CODES_BY_DRAWING;

const drawings = Object.keys(CODES_BY_DRAWING) as DrawingType[];

/**
 * '7M8' gives AIRCRAFT_737_800; null, undefined and unknown codes give undefined, which callers
 * have to handle. `some` is used because `includes` on these literal tuples wouldn't accept an
 * arbitrary string.
 */
export const getDrawingType = (aircraftType?: string | null): DrawingType | undefined =>
  drawings.find((drawing) => CODES_BY_DRAWING[drawing].some((code) => code === aircraftType));

/**
 * In each size, `pressedLine` is thicker than `line`, so a pressed seat stands out by more than
 * color.
 */
export const seatSizes = {
  big: { inWindow: 6.5, line: 3, pressedLine: 5, letter: 16 },
  medium: { inWindow: 9, line: 2, pressedLine: 4, letter: 16 },
  small: { inWindow: 11, line: 2, pressedLine: 3, letter: 14 },
  xSmall: { inWindow: 13.5, line: 1, pressedLine: 2, letter: 12 },
} as const;

export type SeatSize = keyof typeof seatSizes;

export interface AircraftGeometry {
  seats: readonly [front: SeatSize, main: SeatSize];
  /** Letters of the seats that have an aisle directly to their left. */
  aisleLetters: string;
  /**
   * Where the wings begin, and how long they are, as fractions of the cabin's length from its
   * front.
   */
  wings: readonly [from: number, length: number];
}

const regional: AircraftGeometry = {
  seats: ['big', 'big'],
  aisleLetters: 'C',
  wings: [0.34, 0.25],
};
/**
 * In a cabin 1000 long, these wings begin at 330 and end at 610.
 */
const narrow: AircraftGeometry = {
  seats: ['big', 'medium'],
  aisleLetters: 'D',
  wings: [0.33, 0.28],
};
/**
 * Two letters mean two aisles: one before D and one before G.
 */
const wide: AircraftGeometry = {
  seats: ['medium', 'xSmall'],
  aisleLetters: 'DG',
  wings: [0.3, 0.32],
};

/**
 * The spread has to come before `seats`, which replaces the front size of `wide`.
 */
export const aircraftGeometryMap: Readonly<Record<DrawingType, AircraftGeometry>> = {
  AIRCRAFT_E70: regional,
  AIRCRAFT_E75: regional,
  AIRCRAFT_E90: regional,
  AIRCRAFT_737_700: narrow,
  AIRCRAFT_737_800: narrow,
  AIRCRAFT_737_900: narrow,
  AIRCRAFT_772: { ...wide, seats: ['small', 'xSmall'] },
  AIRCRAFT_777: { ...wide, seats: ['small', 'xSmall'] },
  AIRCRAFT_787_800: wide,
  AIRCRAFT_788_800: wide,
  AIRCRAFT_787_900: wide,
};

const SECTION_COLORS: Readonly<Record<SeatType, ColorKey>> = {
  COACH: 'QV_BRAND_BLUE',
  QV_PLUS: 'QV_LIGHT_BLUE',
  EXIT_ROW: 'QV_TEAL',
  PREFERRED: 'QV_GREEN',
  FIRST_CLASS: 'QV_PURPLE',
  ALTIVA_LIGHT: 'QV_PURPLE',
  ALTIVA_ONE: 'QV_PURPLE',
};

/**
 * Accepts any string, hence the cast: codes outside the table give black instead of undefined.
 */
export const getSectionColor = (sectionCode: string): ColorKey =>
  (SECTION_COLORS as Readonly<Record<string, ColorKey | undefined>>)[sectionCode] ?? 'BLACK';
