import { useMemo } from 'react';

import {
  describeHeld,
  fareOf,
  isBarred,
  priceOfSeat,
  type SeatState,
  type useSeatChoice,
} from '#/components/seat-map';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import type { BookingTravelerUIModel } from '#/models/booking/BookingTravelerUIModel';
import { colorOfTraveler } from '#/models/booking/travelerColorList';
import { SEAT_TYPES } from '#/models/cart/seatClasses';
import type { SeatUIModel } from '#/models/cart/seatmaps';

interface Options {
  cart: BookingShoppingCartUIModel;
  choice: ReturnType<typeof useSeatChoice>;
  travelers: readonly BookingTravelerUIModel[];
  /** Seats in front come with a better fare. */
  offersUpgrades: boolean;
}

/** Tells what each seat is for the traveller who chooses. */
export const useSeatState = ({ cart, choice, travelers, offersUpgrades }: Options) => {
  const { seatmap, segmentIndex, holders, sitter } = choice;
  const traveler = travelers[choice.active];
  const party = travelers.length;
  return useMemo(() => {
    const isLight = seatmap?.getIsSegmentAltivaLight();
    const sections: readonly string[] = cart.getAvailableSelectingFares(segmentIndex);
    return (seat: SeatUIModel, sectionCode: string): SeatState => {
      const held = describeHeld(seat, holders, travelers);
      if (held) {
        const isInLight = sectionCode === SEAT_TYPES.FIRST_CLASS && isLight;
        const color = isInLight ? 'FARE_ALTIVA_PURPLE' : colorOfTraveler(holders[seat.code]!);
        return { ...held, color };
      }
      const fare = fareOf(seat);
      const isOpen =
        seat.status === 'AVAILABLE' &&
        seat.choice !== undefined &&
        sections.includes(sectionCode) &&
        (!fare || offersUpgrades);
      // The fare is for everybody, and so has to be the room.
      if (!isOpen || (fare?.seatsRemaining ?? party) < party) return { look: 'taken' };
      if (isBarred(seat, sitter)) return { look: 'barred' };
      const price = fare
        ? { total: fare.estimate.upsellDifference ?? 0, currencyCode: fare.currencyCode }
        : priceOfSeat(seat, seatmap ?? {}, traveler);
      return { look: 'free', price };
    };
  }, [holders, travelers, traveler, party, cart, segmentIndex, offersUpgrades, sitter, seatmap]);
};
