import { useDispatch, useStore } from 'react-redux';

import { getFareLabel } from '#/analytics/purchaseLabels';
import { getUpsellFare } from '#/components/seat-map';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import type { BookingTravelerUIModel } from '#/models/booking/BookingTravelerUIModel';
import type { SeatUIModel } from '#/models/cart/seatmaps';
import type { RootState } from '#/store/asyncActions';
import { saveFareBeforeSeat, updateBookingUpsell } from '#/store/booking/bookingFlowActions';
import { reinitAfterFareUpgrade } from '#/store/cart/seatmapActions';

import { findRemovedSelections, withAllowedSeats, withFareBeforeSeats } from './seatSelection';
import type { SeatsProps } from './useBookingSeatActions';

interface Options extends SeatsProps {
  travelers: readonly BookingTravelerUIModel[];
}

/**
 * A seat in the premium cabin upgrades the fare of its leg. Removing the last one restores the
 * previous fare.
 */
export const useSeatUpgrade = ({ step, cart, seatAssignment, travelers }: Options) => {
  const { selection, seatmapsLoad, restart } = seatAssignment;
  const { segmentCode, segmentIndex, seatmap, currentTravelerIndex } = selection;
  const dispatch = useDispatch();
  const store = useStore<RootState>();
  const legIndex = cart.getLegIndexBySegmentIndex(segmentIndex) ?? 0;
  const legCode = cart.fareChoices?.collection.get(legIndex)?.segments?.legCode ?? '';
  const fare = cart.getLegFareByIndex(legIndex);

  const save = async (changedCart: BookingShoppingCartUIModel, selectedSeat?: SeatUIModel) => {
    const savedCart = await step.save(changedCart);
    if (!savedCart) return undefined;
    if (selectedSeat) selection.save(selectedSeat);
    else selection.close();
    await restart(segmentIndex);
    if (selectedSeat) dispatch(reinitAfterFareUpgrade(0));
    return savedCart;
  };

  const getCartWithoutSeat = () =>
    cart.copySeatsFrom(
      travelers.map((traveler, index) =>
        index === currentTravelerIndex ? traveler.removeSegmentChoice(segmentCode) : traveler,
      ),
    );

  const restoreFare = (changedCart: BookingShoppingCartUIModel) =>
    withFareBeforeSeats(changedCart, legIndex, store.getState().booking.faresBeforeSeats);

  return {
    /**
     * The new fare applies to all travelers. Those whose seat it does not allow lose it, and have
     * to select another one.
     */
    upgrade: async (seat: SeatUIModel) => {
      const upsellFare = getUpsellFare(seat);
      const cartWithoutSeat = getCartWithoutSeat();
      const activeTraveler =
        cartWithoutSeat.getNonInfantTravelersCollection()?.[currentTravelerIndex];
      if (!activeTraveler || !upsellFare || !seatmapsLoad.data) return;
      const upgraded = cartWithoutSeat.updateTravelerWithUpsell(
        activeTraveler.addSegmentChoice(seat, seatmap?.seatSelectionFee, segmentCode),
        upsellFare,
        legIndex,
      );
      await save(withAllowedSeats(upgraded, seatmapsLoad.data), seat);
      const { bookingShoppingCart: savedCart } = store.getState().booking;
      const upgradedTo = savedCart?.getLegFareType(legIndex);
      if (!savedCart || !fare || !upgradedTo || upgradedTo === fare.fareType) return;
      const removed = findRemovedSelections(cartWithoutSeat, savedCart);
      dispatch(saveFareBeforeSeat({ legCode, fare, upgradedTo, removed }));
      // If another customer has just taken the seat, the airline has saved the new fare without it.
      const restored = restoreFare(savedCart);
      if (restored) return void (await save(restored));
      dispatch(
        updateBookingUpsell({
          previousFamilyFare: getFareLabel(fare.fareType),
          nextFamilyFare: getFareLabel(upgradedTo),
          revenueUpsell: savedCart.getTotal(),
          revenueWithoutUpsell: cart.getTotal(),
        }),
      );
    },
    remove: async (seat: SeatUIModel) => {
      const restored = restoreFare(getCartWithoutSeat());
      if (!restored) selection.remove(seat);
      else if (await save(restored)) dispatch(updateBookingUpsell());
    },
  };
};
