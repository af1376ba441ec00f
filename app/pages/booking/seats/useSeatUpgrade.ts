import { useDispatch, useStore } from 'react-redux';

import { getFareLabel } from '#/analytics/purchaseLabels';
import { getUpsellFare } from '#/components/seat-map';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import type { BookingTravelerUIModel } from '#/models/booking/BookingTravelerUIModel';
import type { SeatUIModel } from '#/models/cart/seatmaps';
import type { RootState } from '#/store/asyncActions';
import { saveFareBeforeSeat, updateBookingUpsell } from '#/store/bookingFlowActions';
import { reinitAfterFareUpgrade } from '#/store/seatmapActions';

import { withAllowedSeats, withFareBeforeSeats } from './seatSelection';
import type { SeatsProps } from './useBookingSeatActions';

interface Options extends SeatsProps {
  travelers: readonly BookingTravelerUIModel[];
}

/** Seats in front bring a better fare for their leg, and take it along again. */
export const useSeatUpgrade = ({ step, cart, seatAssignment, travelers }: Options) => {
  const { choice, seatmapsLoad, restart } = seatAssignment;
  const { segmentCode, segmentIndex, seatmap, active } = choice;
  const dispatch = useDispatch();
  const store = useStore<RootState>();
  const leg = cart.getLegIndexBySegmentIndex(segmentIndex) ?? 0;
  const legCode = cart.fareChoices?.collection.get(leg)?.segments?.legCode ?? '';
  const fare = cart.getLegFareByIndex(leg);

  /** Refused, everybody keeps the seat and the fare of before. */
  const save = async (changed: BookingShoppingCartUIModel, taken?: SeatUIModel) => {
    const saved = await step.save(changed);
    if (!saved) return undefined;
    // With a new fare the trip is seated from its first flight on.
    if (taken) choice.save(taken);
    else choice.close();
    await restart(segmentIndex);
    if (taken) dispatch(reinitAfterFareUpgrade(0));
    return saved;
  };

  return {
    /** The fare is for everybody: who sits where it has no seats gives theirs up, and chooses anew. */
    upgrade: async (seat: SeatUIModel) => {
      const better = getUpsellFare(seat);
      const seated = cart.copySeatsFrom(travelers);
      const chooser = seated.getNonInfantTravelersCollection()?.[active];
      if (!chooser || !better || !seatmapsLoad.data) return;
      const upgraded = seated.updateTravelerWithUpsell(
        chooser.addSegmentChoice(seat, seatmap?.seatSelectionFee, segmentCode),
        better,
        leg,
      );
      const saved = await save(withAllowedSeats(upgraded, seatmapsLoad.data), seat);
      const upgradedTo = saved?.getLegFareType(leg);
      if (!saved || !fare || !upgradedTo) return;
      dispatch(saveFareBeforeSeat({ legCode, fare, upgradedTo }));
      const names = [getFareLabel(fare.fareType), getFareLabel(upgradedTo)] as const;
      dispatch(updateBookingUpsell(...names, saved.getTotal(), cart.getTotal()));
    },
    /** With the last seat of the leg goes the fare that one of them has brought. */
    remove: async (seat: SeatUIModel) => {
      const rest = cart.copySeatsFrom(
        travelers.map((one, index) =>
          index === active ? one.removeSegmentChoice(segmentCode) : one,
        ),
      );
      const restored = withFareBeforeSeats(rest, leg, store.getState().booking.faresBeforeSeats);
      if (!restored) choice.remove(seat);
      else if (await save(restored)) dispatch(updateBookingUpsell());
    },
  };
};
