import { metrics } from '#/config/theme';
import type { SeatmapRowUIModel, SeatmapUIModel, SeatUIModel } from '#/models/cart/seatmaps';

import { type Cabin, buildCabin, getCellOffset } from './cabin';

export interface SeatPress {
  seat: SeatUIModel;
  row: SeatmapRowUIModel;
  sectionCode: string;
  /** The middle of the seat, from the left of the window. */
  centerX: number;
}

export interface PositionedSeat extends SeatPress {
  /** The place of its section in the cabin. */
  section: number;
  /** How far its row lies below the first one of the section. */
  top: number;
  height: number;
}

/** Every seat of the cabin by its code. */
export const getSeatPositions = (cabin: Cabin | null): ReadonlyMap<string, PositionedSeat> => {
  const found = new Map<string, PositionedSeat>();
  cabin?.sections.forEach((section, index) => {
    section.rows.forEach(({ row, cells }, rowIndex) => {
      cells.forEach((seat, place) => {
        if (typeof seat === 'string') return;
        found.set(seat.code, {
          seat,
          row,
          sectionCode: section.code,
          centerX: metrics.width / 2 + getCellOffset(section, cells, place),
          section: index,
          top: rowIndex * section.pitch,
          height: section.pitch,
        });
      });
    });
  });
  return found;
};

/** A seat of the map as a press on it tells of it. */
export const findSeatPress = (
  seatmap: SeatmapUIModel,
  code?: string | null,
): SeatPress | undefined => getSeatPositions(buildCabin(seatmap, metrics.width)).get(code ?? '');
