import { metrics } from '#/config/theme';
import type { SeatmapRowUIModel, SeatmapUIModel, SeatUIModel } from '#/models/cart/seatmaps';

import { type Cabin, layCabin, offsetOf } from './cabin';

export interface SeatPress {
  seat: SeatUIModel;
  row: SeatmapRowUIModel;
  sectionCode: string;
  /** The middle of the seat, from the left of the window. */
  x: number;
}

export interface PlacedSeat extends SeatPress {
  /** The place of its section in the cabin. */
  section: number;
  /** How far its row lies below the first one of the section. */
  top: number;
  height: number;
}

/** Every seat of the cabin by its code. */
export const placeSeats = (cabin: Cabin | null): ReadonlyMap<string, PlacedSeat> => {
  const found = new Map<string, PlacedSeat>();
  cabin?.sections.forEach((section, index) => {
    section.rows.forEach(({ row, places }, rowIndex) => {
      places.forEach((seat, place) => {
        if (typeof seat === 'string') return;
        found.set(seat.code, {
          seat,
          row,
          sectionCode: section.code,
          x: metrics.width / 2 + offsetOf(section, places, place),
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
export const findPlace = (seatmap: SeatmapUIModel, code?: string | null): SeatPress | undefined =>
  placeSeats(layCabin(seatmap, metrics.width)).get(code ?? '');
