import { metrics } from '#/config/theme';
import { SEAT_TYPES } from '#/models/cart/seatClasses';
import type { SeatmapRowUIModel, SeatmapUIModel, SeatUIModel } from '#/models/cart/seatmaps';

import {
  aircraftGeometryMap,
  getDrawingType,
  type AircraftGeometry,
  type SeatSize,
  seatSizes,
} from './aircraft';

/** A seat, a place that is kept free, an aisle, or nothing where the row is shorter than others. */
export type CabinCell = SeatUIModel | 'blocked' | 'aisle' | 'gap';

export interface CabinRow {
  row: SeatmapRowUIModel;
  cells: readonly CabinCell[];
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
  wings: AircraftGeometry['wings'];
}

/** The height that the map keeps free for the note on the cabin in front. */
export const NOTE_HEIGHT = 76;

export const WALL_WIDTH = 6;
export const SEAT_GAP = 4;
const INNER_MARGIN = 10;
/** Above and below the seats of a row, and above its number. */
export const ROW_MARGIN = 5;

/** The aircraft is this wide in a window of 375. A tablet shows more beside it. */
const REFERENCE_BODY_WIDTH = 342;
const REFERENCE_WINDOW_WIDTH = 375;

/** A seat that becomes a bed is drawn from above. */
export const BED_SIZE = { width: 36, height: 62 };

/** An aisle is at least so wide beside a seat of 1. */
const MIN_AISLE_RATIO = 0.4;
/** The number of a row has a line of its own above the seats. */
export const ROW_NUMBER_HEIGHT = metrics.getScaledRoundedValue(26);

/**
 * In the front cabin of Altiva Light nobody sits in the middle: a place stays free after the first seat of a row, and one
 * after the third. Each comes right behind the letter of its neighbour.
 */
const getBlockedColumns = (letters: Iterable<string>): string[] => {
  const sorted = [...new Set(letters)].sort();
  return [sorted[0], sorted[2]].flatMap((letter) => (letter ? `${letter}+` : []));
};

const isPremiumSection = (code: string) => code === SEAT_TYPES.FIRST_CLASS;

/** The letters of a cabin from left to right, with its aisles. */
const getColumns = (letters: Iterable<string>, aisles: string): string[] => {
  const sorted = [...new Set(letters)].sort();
  return sorted.flatMap((letter, index) => {
    const before = sorted[index - 1];
    const isBehindAisle =
      before !== undefined && [...aisles].some((first) => before < first && first <= letter);
    return isBehindAisle ? ['aisle', letter] : [letter];
  });
};

const toCabinRow = (
  row: SeatmapRowUIModel,
  columns: string[],
  keptFree: readonly string[],
): CabinRow => {
  const seats = new Map(row.seats.map((seat) => [seat.getSeatLetter(), seat]));
  const placeOf = (column: string): CabinCell => {
    if (column === 'aisle') return column;
    return seats.get(column) ?? (keptFree.includes(column) ? 'blocked' : 'gap');
  };
  return { row, cells: columns.map(placeOf) };
};

/** More seats than such an aircraft has side by side are smaller. */
const getSeatSizes = (columns: readonly string[], room: number, seat: number) => {
  const aisles = columns.filter((column) => column === 'aisle').length;
  const seats = columns.length - aisles;
  const share = (room + SEAT_GAP) / (seats + aisles * MIN_AISLE_RATIO);
  const seatWidth = Math.floor(Math.min(seat, share - SEAT_GAP));
  const aisle = aisles && (room + SEAT_GAP - seats * (seatWidth + SEAT_GAP)) / aisles;
  return { seatWidth, aisleWidth: Math.floor(aisle) };
};

/**
 * Where every seat of a segment stands in a window of that width. Seats with the same letter stand behind each
 * other, however many a row has. Nothing for an aircraft that is not drawn.
 */
export function buildCabin(seatmap: SeatmapUIModel, windowWidth: number): Cabin | null {
  const drawing = getDrawingType(seatmap.segment.aircraftType);
  if (!drawing || !seatmap.isAvailable) return null;
  const { seats: sizes, aisleLetters, wings } = aircraftGeometryMap[drawing];
  const drawn = Math.min(windowWidth, metrics.scale(REFERENCE_WINDOW_WIDTH));
  // An even number, so that both walls stand on whole points.
  const width = 2 * Math.round((drawn * REFERENCE_BODY_WIDTH) / REFERENCE_WINDOW_WIDTH / 2);
  const room = width - 2 * (WALL_WIDTH + INNER_MARGIN);
  const isLight = seatmap.getIsSegmentAltivaLight();
  const isOne = seatmap.getIsSegmentAltivaOne();

  const cabinOf = (isInFront: boolean) => {
    const letters = seatmap.sections
      .filter(({ code }) => isPremiumSection(code) === isInFront)
      .flatMap(({ rows }) => rows.flatMap(({ seats }) => seats.map((one) => one.getSeatLetter())));
    const keptFree = isInFront && isLight ? getBlockedColumns(letters) : [];
    const columns = getColumns([...letters, ...keptFree], aisleLetters);
    // The first rows of Altiva Light have as many places as those behind.
    const size = sizes[isInFront && seatmap.segment.aircraftType !== 'JC2' ? 0 : 1];
    const seat = drawn / seatSizes[size].inWindow;
    return { columns, keptFree, size, ...getSeatSizes(columns, room, seat) };
  };
  const [front, main] = [cabinOf(true), cabinOf(false)];

  const sections = seatmap.sections.map(({ code, rows }): CabinSection => {
    const { columns, keptFree, ...sizesOfSeats } = isPremiumSection(code) ? front : main;
    const seatHeight = isPremiumSection(code) && isOne ? BED_SIZE.height : sizesOfSeats.seatWidth;
    return {
      code,
      rows: rows.map((row) => toCabinRow(row, columns, keptFree)),
      ...sizesOfSeats,
      seatHeight,
      pitch: seatHeight + ROW_NUMBER_HEIGHT + 2 * ROW_MARGIN,
    };
  });
  return { width, sections, wings };
}

/** How far from the middle of the aircraft the middle of a place lies, in points; left is negative. */
export const getCellOffset = (
  { seatWidth, aisleWidth }: CabinSection,
  places: readonly CabinCell[],
  index: number,
): number => {
  const widths = places.map((place) => (place === 'aisle' ? aisleWidth : seatWidth + SEAT_GAP));
  const sum = (list: readonly number[]) => list.reduce((total, width) => total + width, 0);
  return sum(widths.slice(0, index)) + widths[index]! / 2 - sum(widths) / 2;
};
