import { metrics } from '#/config/theme';
import type { SeatmapRowUIModel, SeatmapUIModel, SeatUIModel } from '#/models/cart/seatmaps';

import { type Cabin, buildCabin, getCellOffset } from './cabin';

export interface SeatPress {
  seat: SeatUIModel;
  row: SeatmapRowUIModel;
  sectionCode: string;
  centerX: number;
}

export interface PositionedSeat extends SeatPress {
  section: number;
  top: number;
  height: number;
}

export const getSeatPositions = (cabin: Cabin | null): ReadonlyMap<string, PositionedSeat> => {
  const positions = new Map<string, PositionedSeat>();
  cabin?.sections.forEach((section, index) => {
    section.rows.forEach(({ row, cells }, rowIndex) => {
      cells.forEach((seat, cellIndex) => {
        if (typeof seat === 'string') return;
        positions.set(seat.code, {
          seat,
          row,
          sectionCode: section.code,
          centerX: metrics.width / 2 + getCellOffset(section, cells, cellIndex),
          section: index,
          top: rowIndex * section.pitch,
          height: section.pitch,
        });
      });
    });
  });
  return positions;
};

/** Returns what the map would report when the user presses this seat. */
export const findSeatPress = (
  seatmap: SeatmapUIModel,
  code?: string | null,
): SeatPress | undefined => getSeatPositions(buildCabin(seatmap, metrics.width)).get(code ?? '');
