import { useEffect, useRef } from 'react';
import { useDispatch, useSelector, useStore } from 'react-redux';

import type { SeatAssignment } from '#/components/seat-map';
import type { BookingStepControl } from '#/components/step';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import type { BookingTravelerUIModel } from '#/models/booking/BookingTravelerUIModel';
import { hasSameSeats } from '#/models/booking/selectedSeats';
import { Navigation, useScreenEvents } from '#/platform/navigation';
import { useEffectEvent } from '#/platform/useEffectEvent';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { applySelectedSeats } from '#/store/bookingCart';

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

/** What can be done with the seats of a flight, beside choosing them. */
export const useBookingSeatActions = ({ step, cart, seatAssignment, travelers }: Options) => {
  const { choice, getTravelersWithSeats, restart } = seatAssignment;
  const { segmentCode, segmentIndex, seatmap } = choice;
  const dispatch = useDispatch<AppDispatch>();
  const store = useStore<RootState>();
  // After a restart the seats are there before the fares, and the map opens as it will be with them.
  const offersUpgrades = useSelector(
    ({ booking: { detailedFares } }: RootState) =>
      !detailedFares || Boolean(detailedFares.requiresUpsellOffers),
  );

  // Who comes back from a later step begins again with the first flight.
  const hasLeft = useRef(false);
  useScreenEvents({
    componentDidAppear: () => {
      if (hasLeft.current) void restart();
      hasLeft.current = false;
    },
  });

  // Who goes back finds the chosen seats again: the next save of an earlier step tells the airline. Whoever came from a
  // later step, which may save nothing, has them saved at once.
  const keepSeats = useEffectEvent(() => {
    const { bookingShoppingCart: held } = store.getState().booking;
    if (!held || held.getCartId() !== cart.getCartId()) return;
    if (!step.isOpenedFromCart) return void dispatch(applySelectedSeats());
    const chosen = held.copySeatsFrom(getTravelersWithSeats());
    // Whoever leaves the whole booking has given them up with it.
    const goesOn = Navigation.isRootCovered();
    if (goesOn && !hasSameSeats(chosen, held)) void step.save(chosen);
  });
  // A browser takes the page down only once it has moved away: by then today's prices may have a cart of their own.
  const { componentId } = step.props;
  useEffect(() => {
    const unsubscribe = Navigation.subscribe(() => {
      if (Navigation.isOpen(componentId)) return;
      unsubscribe();
      keepSeats();
    });
    return unsubscribe;
  }, [componentId]);

  /** Saves everybody's seats as the store has them at this moment. */
  const finish = () => {
    hasLeft.current = true;
    return step.saveAndContinue(cart.copySeatsFrom(getTravelersWithSeats()));
  };

  return {
    offersUpgrades,
    isEveryoneSeated: travelers.every((traveler) => traveler.hasSeatChoiceForSegment(segmentCode)),
    isQvPlus: isQvPlusFare(cart.getLegFareTypeBySegmentIndex(segmentIndex)),
    finish,
    /** Gives a seat to everybody who has none. */
    assignMissingSeats: () => {
      if (!seatmap) return;
      const { holders, assignedInfants } = choice;
      for (const { index, seat } of assignSeats(seatmap, { travelers, holders, assignedInfants })) {
        choice.save(seat, { index });
      }
    },
    ...useSeatUpgrade({ step, cart, seatAssignment, travelers }),
  };
};
