import { SEAT_TYPES } from '#/models/cart/seatClasses';
import type { SeatmapRowUIModel, SeatmapUIModel, SeatUIModel } from '#/models/cart/seatmaps';

import { aircraftGeometryMap, drawingTypeOf, type Fuselage } from './aircraft';

/** A seat, a place that is kept free, an aisle, or nothing where the row is shorter than others. */
export type Place = SeatUIModel | 'blocked' | 'aisle' | 'gap';

export interface CabinRow {
  row: SeatmapRowUIModel;
  places: readonly Place[];
}

export interface CabinSection {
  code: string;
  rows: readonly CabinRow[];
  /** In points, as all that follows. */
  seatWidth: number;
  seatHeight: number;
  aisleWidth: number;
  /** From the front of one row to the next: the better seats have more room for the legs. */
  pitch: number;
}

export interface Cabin {
  /** Of the whole body, with its walls. */
  width: number;
  sections: readonly CabinSection[];
  wings: Fuselage['wings'];
}

export const WALL = 6;
export const GAP = 4;
const INNER_MARGIN = 6;

/** An aisle beside a seat this wide is as wide as … */
const AISLE = 0.7;
const WIDEST = { seat: 48, frontSeat: 60, aisle: 52 };
/** More than in other rows. */
const LEG_ROOM: Readonly<Record<string, number | undefined>> = {
  FIRST_CLASS: 4,
  QV_PLUS: 4,
  EXIT_ROW: 6,
};
/** The number of a row has a line of its own above the seats. */
export const NUMBER_HEIGHT = 14;
/** So far the ring around a pressed seat reaches. */
export const RING_WIDTH = 5;
const BETWEEN_ROWS = RING_WIDTH + NUMBER_HEIGHT + RING_WIDTH;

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

const measure = (columns: readonly string[], room: number, isInFront: boolean) => {
  const aisles = columns.filter((column) => column === 'aisle').length;
  const seats = columns.length - aisles;
  const seat = Math.floor(
    Math.min(isInFront ? WIDEST.frontSeat : WIDEST.seat, room / (seats + aisles * AISLE)),
  );
  const aisle = aisles ? Math.min(WIDEST.aisle, (room - seats * seat) / aisles) : 0;
  return { seatWidth: seat - GAP, aisleWidth: Math.floor(aisle) };
};

/**
 * Where every seat of a segment stands in a window of that width. Seats with the same letter stand behind each
 * other, however many a row has. Nothing for an aircraft that is not drawn.
 */
export function layCabin(seatmap: SeatmapUIModel, windowWidth: number): Cabin | null {
  const drawing = drawingTypeOf(seatmap.segment.aircraftType);
  if (!drawing || !seatmap.isAvailable) return null;
  const { width: share, aisles, wings } = aircraftGeometryMap[drawing];
  // An even number, so that both walls stand on whole points.
  const width = 2 * Math.round((windowWidth * share) / 2);
  const room = width - 2 * (WALL + INNER_MARGIN);
  const isLight = seatmap.getIsSegmentAltivaLight();
  const isOne = seatmap.getIsSegmentAltivaOne();

  const cabinOf = (isInFront: boolean) => {
    const letters = seatmap.sections
      .filter(({ code }) => isFront(code) === isInFront)
      .flatMap(({ rows }) => rows.flatMap(({ seats }) => seats.map((one) => one.getSeatLetter())));
    const keptFree = isInFront && isLight ? listKeptFree(letters) : [];
    const columns = columnsOf([...letters, ...keptFree], aisles);
    return { columns, keptFree, ...measure(columns, room, isInFront) };
  };
  const [front, main] = [cabinOf(true), cabinOf(false)];

  const sections = seatmap.sections.map(({ code, rows }): CabinSection => {
    const { columns, keptFree, seatWidth, aisleWidth } = isFront(code) ? front : main;
    const seatHeight = isFront(code) && isOne ? Math.round(seatWidth * 1.4) : seatWidth + 2;
    return {
      code,
      rows: rows.map((row) => placeSeats(row, columns, keptFree)),
      seatWidth,
      seatHeight,
      aisleWidth,
      pitch: seatHeight + BETWEEN_ROWS + (LEG_ROOM[code] ?? 0),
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
