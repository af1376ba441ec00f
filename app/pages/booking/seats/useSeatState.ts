import { useMemo } from 'react';

import {
  getSelectedSeatState,
  getUpsellFare,
  isSeatRestricted,
  getSeatPrice,
  type SeatState,
  type useSeatSelection,
} from '#/components/seat-map';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import type { BookingTravelerUIModel } from '#/models/booking/BookingTravelerUIModel';
import { getTravelerColor } from '#/models/booking/travelerColorList';
import { SEAT_TYPES } from '#/models/cart/seatClasses';
import type { SeatUIModel } from '#/models/cart/seatmaps';

interface Options {
  cart: BookingShoppingCartUIModel;
  choice: ReturnType<typeof useSeatSelection>;
  travelers: readonly BookingTravelerUIModel[];
  /** Seats in front come with a better fare. */
  offersUpgrades: boolean;
}

/** Tells what each seat is for the traveller who chooses. */
export const useSeatState = ({ cart, choice, travelers, offersUpgrades }: Options) => {
  const { seatmap, segmentIndex, holders, occupant } = choice;
  const traveler = travelers[choice.active];
  const party = travelers.length;
  return useMemo(() => {
    const isLight = seatmap?.getIsSegmentAltivaLight();
    const sections: readonly string[] = cart.getAvailableSelectingFares(segmentIndex);
    return (seat: SeatUIModel, sectionCode: string): SeatState => {
      const held = getSelectedSeatState(seat, holders, travelers);
      if (held) {
        const isInLight = sectionCode === SEAT_TYPES.FIRST_CLASS && isLight;
        const color = isInLight ? 'FARE_ALTIVA_PURPLE' : getTravelerColor(holders[seat.code]!);
        return { ...held, color };
      }
      const fare = getUpsellFare(seat);
      const isOpen =
        seat.status === 'AVAILABLE' &&
        seat.choice !== undefined &&
        sections.includes(sectionCode) &&
        (!fare || offersUpgrades);
      // The fare is for everybody, and so has to be the room.
      if (!isOpen || (fare?.seatsRemaining ?? party) < party) return { look: 'taken' };
      if (isSeatRestricted(seat, occupant)) return { look: 'barred' };
      const price = fare
        ? { total: fare.estimate.upsellDifference ?? 0, currencyCode: fare.currencyCode }
        : getSeatPrice(seat, seatmap ?? {}, traveler);
      return { look: 'free', price };
    };
  }, [holders, travelers, traveler, party, cart, segmentIndex, offersUpgrades, occupant, seatmap]);
};
