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

/**
 * 'blocked' is a middle seat that always stays free. 'gap' fills a row that has fewer seats than
 * others.
 */
export type CabinCell = SeatUIModel | 'blocked' | 'aisle' | 'gap';

export interface CabinRow {
  row: SeatmapRowUIModel;
  cells: readonly CabinCell[];
}

export interface CabinSection {
  code: string;
  rows: readonly CabinRow[];
  size: SeatSize;
  /** In points, like the sizes below. */
  seatWidth: number;
  seatHeight: number;
  aisleWidth: number;
  /** Distance between the fronts of two rows. */
  pitch: number;
}

export interface Cabin {
  /** Width of the fuselage, including its walls. */
  width: number;
  sections: readonly CabinSection[];
  wings: AircraftGeometry['wings'];
}

export const NOTE_HEIGHT = 76;

export const WALL_WIDTH = 6;
export const SEAT_GAP = 4;
const INNER_MARGIN = 10;
export const ROW_MARGIN = 5;

/**
 * Width of the aircraft in a window of 375 points. On a tablet, more of the surroundings is
 * visible.
 */
const REFERENCE_BODY_WIDTH = 342;
const REFERENCE_WINDOW_WIDTH = 375;

export const BED_SIZE = { width: 36, height: 62 };

const MIN_AISLE_RATIO = 0.4;
export const ROW_NUMBER_HEIGHT = metrics.getScaledRoundedValue(26);

/**
 * Returns the columns that always stay free in the Altiva Light cabin: one after the first seat
 * letter, and one after the third. The "+" sorts such a column directly behind its neighbor.
 */
const getBlockedColumns = (letters: Iterable<string>): string[] => {
  const sorted = [...new Set(letters)].sort();
  return [sorted[0], sorted[2]].flatMap((letter) => (letter ? `${letter}+` : []));
};

const isPremiumSection = (code: string) => code === SEAT_TYPES.FIRST_CLASS;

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
  blockedColumns: readonly string[],
): CabinRow => {
  const seats = new Map(row.seats.map((seat) => [seat.getSeatLetter(), seat]));
  const getCell = (column: string): CabinCell => {
    if (column === 'aisle') return column;
    return seats.get(column) ?? (blockedColumns.includes(column) ? 'blocked' : 'gap');
  };
  return { row, cells: columns.map(getCell) };
};

const getSeatSizes = (columns: readonly string[], availableWidth: number, usualWidth: number) => {
  const aisles = columns.filter((column) => column === 'aisle').length;
  const seats = columns.length - aisles;
  const share = (availableWidth + SEAT_GAP) / (seats + aisles * MIN_AISLE_RATIO);
  const seatWidth = Math.floor(Math.min(usualWidth, share - SEAT_GAP));
  const aisle = aisles && (availableWidth + SEAT_GAP - seats * (seatWidth + SEAT_GAP)) / aisles;
  return { seatWidth, aisleWidth: Math.floor(aisle) };
};

/**
 * Calculates the position of every seat of a segment in a window of this width. Seats with the same
 * letter form a column, even if a row has fewer seats. Returns null if there is no drawing of the
 * aircraft.
 */
export function buildCabin(seatmap: SeatmapUIModel, windowWidth: number): Cabin | null {
  const drawing = getDrawingType(seatmap.segment.aircraftType);
  if (!drawing) return null;
  const { seats: sizes, aisleLetters, wings } = aircraftGeometryMap[drawing];
  const drawingWidth = Math.min(windowWidth, metrics.scale(REFERENCE_WINDOW_WIDTH));
  // An even number, so that both walls are on whole points.
  const width = 2 * Math.round((drawingWidth * REFERENCE_BODY_WIDTH) / REFERENCE_WINDOW_WIDTH / 2);
  const availableWidth = width - 2 * (WALL_WIDTH + INNER_MARGIN);
  const isLight = seatmap.getIsSegmentAltivaLight();
  const isAltivaOne = seatmap.getIsSegmentAltivaOne();

  const getCabinLayout = (isPremium: boolean) => {
    const letters = seatmap.sections
      .filter(({ code }) => isPremiumSection(code) === isPremium)
      .flatMap(({ rows }) =>
        rows.flatMap(({ seats }) => seats.map((seat) => seat.getSeatLetter())),
      );
    const blockedColumns = isPremium && isLight ? getBlockedColumns(letters) : [];
    const columns = getColumns([...letters, ...blockedColumns], aisleLetters);
    // On the JC2, the premium cabin has as many columns as the main cabin.
    const size = sizes[isPremium && seatmap.segment.aircraftType !== 'JC2' ? 0 : 1];
    const usualWidth = drawingWidth / seatSizes[size].inWindow;
    return {
      columns,
      blockedColumns,
      size,
      ...getSeatSizes(columns, availableWidth, usualWidth),
    };
  };
  const [front, main] = [getCabinLayout(true), getCabinLayout(false)];

  const sections = seatmap.sections.map(({ code, rows }): CabinSection => {
    const { columns, blockedColumns, ...seatLayout } = isPremiumSection(code) ? front : main;
    const seatHeight =
      isPremiumSection(code) && isAltivaOne ? BED_SIZE.height : seatLayout.seatWidth;
    return {
      code,
      rows: rows.map((row) => toCabinRow(row, columns, blockedColumns)),
      ...seatLayout,
      seatHeight,
      pitch: seatHeight + ROW_NUMBER_HEIGHT + 2 * ROW_MARGIN,
    };
  });
  return { width, sections, wings };
}

export const getCellOffset = (
  { seatWidth, aisleWidth }: CabinSection,
  cells: readonly CabinCell[],
  index: number,
): number => {
  const widths = cells.map((cell) => (cell === 'aisle' ? aisleWidth : seatWidth + SEAT_GAP));
  const sum = (list: readonly number[]) => list.reduce((total, width) => total + width, 0);
  return sum(widths.slice(0, index)) + widths[index]! / 2 - sum(widths) / 2;
};
