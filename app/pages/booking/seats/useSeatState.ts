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
  selection: ReturnType<typeof useSeatSelection>;
  travelers: readonly BookingTravelerUIModel[];
  offersUpgrades: boolean;
}

export const useSeatState = ({ cart, selection, travelers, offersUpgrades }: Options) => {
  const { seatmap, segmentIndex, travelerIndexBySeat, restriction } = selection;
  const traveler = travelers[selection.currentTravelerIndex];
  const travelerCount = travelers.length;
  return useMemo(() => {
    const isLight = seatmap?.getIsSegmentAltivaLight();
    const sections: readonly string[] = cart.getAvailableSelectingFares(segmentIndex);
    return (seat: SeatUIModel, sectionCode: string): SeatState => {
      const selectedState = getSelectedSeatState(seat, travelerIndexBySeat, travelers);
      if (selectedState) {
        const isInLight = sectionCode === SEAT_TYPES.FIRST_CLASS && isLight;
        const color = isInLight
          ? 'FARE_ALTIVA_PURPLE'
          : getTravelerColor(travelerIndexBySeat[seat.code]!);
        return { ...selectedState, color };
      }
      const fare = getUpsellFare(seat);
      const upgradePrice = fare?.estimate.upsellDifference;
      const isAvailable =
        seat.status === 'AVAILABLE' &&
        seat.choice !== undefined &&
        sections.includes(sectionCode) &&
        (!fare || (offersUpgrades && upgradePrice !== undefined));
      // The fare applies to all travelers, so it needs a seat for each.
      if (!isAvailable || (fare?.seatsRemaining ?? travelerCount) < travelerCount)
        return { look: 'occupied' };
      if (isSeatRestricted(seat, restriction)) return { look: 'restricted' };
      const price =
        upgradePrice === undefined
          ? getSeatPrice(seat, seatmap ?? {}, traveler)
          : { total: upgradePrice, currencyCode: fare?.currencyCode };
      return { look: 'available', price };
    };
  }, [
    travelerIndexBySeat,
    travelers,
    traveler,
    travelerCount,
    cart,
    segmentIndex,
    offersUpgrades,
    restriction,
    seatmap,
  ]);
};
