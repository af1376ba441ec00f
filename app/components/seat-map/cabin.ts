import { metrics } from '#/config/theme';
import { SEAT_TYPES } from '#/models/cart/seatClasses';
import type { SeatmapRowUIModel, SeatmapUIModel, SeatUIModel } from '#/models/cart/seatmaps';

import {
  aircraftGeometryMap,
  drawingTypeOf,
  type Fuselage,
  type SeatSize,
  seatSizes,
} from './aircraft';

/** A seat, a place that is kept free, an aisle, or nothing where the row is shorter than others. */
export type Place = SeatUIModel | 'blocked' | 'aisle' | 'gap';

export interface CabinRow {
  row: SeatmapRowUIModel;
  places: readonly Place[];
}

export interface CabinSection {
  code: string;
  rows: readonly CabinRow[];
  size: SeatSize;
  /** In points, as all that follows. */
  seatWidth: number;
  seatHeight: number;
  aisleWidth: number;
  /** From the front of one row to the next. */
  pitch: number;
}

export interface Cabin {
  /** Of the whole body, with its walls. */
  width: number;
  sections: readonly CabinSection[];
  wings: Fuselage['wings'];
}

/** The height that the map keeps free for the note on the cabin in front. */
export const NOTE_HEIGHT = 76;

export const WALL = 6;
export const GAP = 4;
const INNER_MARGIN = 10;
/** Above and below the seats of a row, and above its number. */
export const ROW_MARGIN = 5;

/** The aircraft is this wide in a window of 375. A tablet shows more beside it. */
const BODY = 342;
const WINDOW = 375;

/** A seat that becomes a bed is drawn from above. */
export const BED = { width: 36, height: 62 };

/** An aisle is at least so wide beside a seat of 1. */
const NARROWEST_AISLE = 0.4;
/** The number of a row has a line of its own above the seats. */
export const NUMBER_HEIGHT = metrics.getScaledRoundedValue(26);

/**
 * In the front cabin of Altiva Light nobody sits in the middle: a place stays free after the first seat of a row, and one
 * after the third. Each comes right behind the letter of its neighbour.
 */
const listKeptFree = (letters: Iterable<string>): string[] => {
  const sorted = [...new Set(letters)].sort();
  return [sorted[0], sorted[2]].flatMap((letter) => (letter ? `${letter}+` : []));
};

const isFront = (code: string) => code === SEAT_TYPES.FIRST_CLASS;

/** The letters of a cabin from left to right, with its aisles. */
const columnsOf = (letters: Iterable<string>, aisles: string): string[] => {
  const sorted = [...new Set(letters)].sort();
  return sorted.flatMap((letter, index) => {
    const before = sorted[index - 1];
    const isBehindAisle =
      before !== undefined && [...aisles].some((first) => before < first && first <= letter);
    return isBehindAisle ? ['aisle', letter] : [letter];
  });
};

const placeSeats = (
  row: SeatmapRowUIModel,
  columns: string[],
  keptFree: readonly string[],
): CabinRow => {
  const seats = new Map(row.seats.map((seat) => [seat.getSeatLetter(), seat]));
  const placeOf = (column: string): Place => {
    if (column === 'aisle') return column;
    return seats.get(column) ?? (keptFree.includes(column) ? 'blocked' : 'gap');
  };
  return { row, places: columns.map(placeOf) };
};

/** More seats than such an aircraft has side by side are smaller. */
const measure = (columns: readonly string[], room: number, seat: number) => {
  const aisles = columns.filter((column) => column === 'aisle').length;
  const seats = columns.length - aisles;
  const share = (room + GAP) / (seats + aisles * NARROWEST_AISLE);
  const seatWidth = Math.floor(Math.min(seat, share - GAP));
  const aisle = aisles && (room + GAP - seats * (seatWidth + GAP)) / aisles;
  return { seatWidth, aisleWidth: Math.floor(aisle) };
};

/**
 * Where every seat of a segment stands in a window of that width. Seats with the same letter stand behind each
 * other, however many a row has. Nothing for an aircraft that is not drawn.
 */
export function layCabin(seatmap: SeatmapUIModel, windowWidth: number): Cabin | null {
  const drawing = drawingTypeOf(seatmap.segment.aircraftType);
  if (!drawing || !seatmap.isAvailable) return null;
  const { seats: sizes, aisles, wings } = aircraftGeometryMap[drawing];
  const drawn = Math.min(windowWidth, metrics.scale(WINDOW));
  // An even number, so that both walls stand on whole points.
  const width = 2 * Math.round((drawn * BODY) / WINDOW / 2);
  const room = width - 2 * (WALL + INNER_MARGIN);
  const isLight = seatmap.getIsSegmentAltivaLight();
  const isOne = seatmap.getIsSegmentAltivaOne();

  const cabinOf = (isInFront: boolean) => {
    const letters = seatmap.sections
      .filter(({ code }) => isFront(code) === isInFront)
      .flatMap(({ rows }) => rows.flatMap(({ seats }) => seats.map((one) => one.getSeatLetter())));
    const keptFree = isInFront && isLight ? listKeptFree(letters) : [];
    const columns = columnsOf([...letters, ...keptFree], aisles);
    // The first rows of Altiva Light have as many places as those behind.
    const size = sizes[isInFront && seatmap.segment.aircraftType !== 'JC2' ? 0 : 1];
    const seat = drawn / seatSizes[size].inWindow;
    return { columns, keptFree, size, ...measure(columns, room, seat) };
  };
  const [front, main] = [cabinOf(true), cabinOf(false)];

  const sections = seatmap.sections.map(({ code, rows }): CabinSection => {
    const { columns, keptFree, ...sizesOfSeats } = isFront(code) ? front : main;
    const seatHeight = isFront(code) && isOne ? BED.height : sizesOfSeats.seatWidth;
    return {
      code,
      rows: rows.map((row) => placeSeats(row, columns, keptFree)),
      ...sizesOfSeats,
      seatHeight,
      pitch: seatHeight + NUMBER_HEIGHT + 2 * ROW_MARGIN,
    };
  });
  return { width, sections, wings };
}

/** How far from the middle of the aircraft the middle of a place lies, in points; left is negative. */
export const offsetOf = (
  { seatWidth, aisleWidth }: CabinSection,
  places: readonly Place[],
  index: number,
): number => {
  const widths = places.map((place) => (place === 'aisle' ? aisleWidth : seatWidth + GAP));
  const sum = (list: readonly number[]) => list.reduce((total, width) => total + width, 0);
  return sum(widths.slice(0, index)) + widths[index]! / 2 - sum(widths) / 2;
};
