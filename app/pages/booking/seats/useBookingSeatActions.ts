import { useEffect } from 'react';
import { useDispatch, useSelector, useStore } from 'react-redux';

import type { SeatAssignment } from '#/components/seat-map';
import type { BookingStepControl } from '#/components/step';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import type { BookingTravelerUIModel } from '#/models/booking/BookingTravelerUIModel';
import { hasSameSeats } from '#/models/booking/selectedSeats';
import { Navigation } from '#/platform/navigation';
import { useEffectEvent } from '#/platform/useEffectEvent';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { applySelectedSeats } from '#/store/booking/bookingCart';

import { assignSeats, isQvPlusFare } from './seatSelection';
import { useSeatUpgrade } from './useSeatUpgrade';

export interface SeatsProps {
  step: BookingStepControl;
  cart: BookingShoppingCartUIModel;
  seatAssignment: SeatAssignment<BookingTravelerUIModel>;
}

interface Options extends SeatsProps {
  travelers: readonly BookingTravelerUIModel[];
}

export const useBookingSeatActions = ({ step, cart, seatAssignment, travelers }: Options) => {
  const { selection, getTravelersWithSeats, setHasLeft } = seatAssignment;
  const { segmentCode, segmentIndex, seatmap } = selection;
  const dispatch = useDispatch<AppDispatch>();
  const store = useStore<RootState>();
  // After a restart the seats load before the fares. Until then upgrades count as offered, so that
  // the map does not change later.
  const offersUpgrades = useSelector(
    ({ booking: { detailedFares } }: RootState) =>
      !detailedFares || Boolean(detailedFares.requiresUpsellOffers),
  );

  // If the user goes back, the selected seats are stored in the local cart, and the next save of an
  // earlier step sends them. If a later step has opened the seats, there may be no such save, so
  // they are sent at once.
  const preserveSeats = useEffectEvent(() => {
    const { bookingShoppingCart: currentCart } = store.getState().booking;
    if (!currentCart || currentCart.getCartId() !== cart.getCartId()) return;
    if (!step.isOpenedFromCart) return void dispatch(applySelectedSeats());
    const cartWithSeats = currentCart.copySeatsFrom(getTravelersWithSeats());
    // If the user leaves the whole booking, the seats are discarded.
    const isBookingOpen = Navigation.isRootCovered();
    if (isBookingOpen && !hasSameSeats(cartWithSeats, currentCart)) void step.save(cartWithSeats);
  });
  // Browsers unmount the page only after the navigation. By then, an update of the prices may have
  // created another cart.
  const { componentId } = step.props;
  useEffect(() => {
    const unsubscribe = Navigation.subscribe(() => {
      if (Navigation.isOpen(componentId)) return;
      unsubscribe();
      preserveSeats();
    });
    return unsubscribe;
  }, [componentId]);

  const finish = async () => {
    setHasLeft(await step.saveAndContinue(cart.copySeatsFrom(getTravelersWithSeats())));
  };

  return {
    offersUpgrades,
    isEveryoneSeated: travelers.every((traveler) => traveler.hasSeatChoiceForSegment(segmentCode)),
    isQvPlus: isQvPlusFare(cart.getLegFareTypeBySegmentIndex(segmentIndex)),
    finish,
    assignMissingSeats: () => {
      if (!seatmap) return;
      const { travelerIndexBySeat, assignedInfants } = selection;
      for (const { index, seat } of assignSeats(seatmap, {
        travelers,
        holders: travelerIndexBySeat,
        assignedInfants,
      })) {
        selection.save(seat, { index });
      }
    },
    ...useSeatUpgrade({ step, cart, seatAssignment, travelers }),
  };
};
