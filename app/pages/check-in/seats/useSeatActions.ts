import { useEffect, useRef, useState } from 'react';
import { useDispatch, useStore } from 'react-redux';

import { NavigationService } from '#/config/NavigationService';
import { FlowNames } from '#/flows/FlowNames';
import { getStepCart } from '#/flows/stepCart';
import type { BookedTraveler } from '#/models/cart/BookedTraveler';
import type { CartPNR } from '#/models/cart/CartPNR';
import type { SeatUIModel } from '#/models/cart/seatmaps';
import { Navigation } from '#/platform/navigation';
import { useEffectEvent } from '#/platform/useEffectEvent';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { initSeatModel, trackCustomJourney } from '#/store/cart/seatmapActions';

import { restoreUnpaidExtras } from '../shared/restoreUnpaidExtras';
import { type FareUpgradeOptions, useFareUpgrade } from './useFareUpgrade';

const hasSameTravelers = (a: CartPNR, b: CartPNR): boolean =>
  JSON.stringify(a.travelerInfo) === JSON.stringify(b.travelerInfo);

interface Options extends Omit<FareUpgradeOptions, 'onUpgrade'> {
  onContinue: (travelers: readonly BookedTraveler[]) => void;
}

export const useSeatActions = ({ onContinue, ...options }: Options) => {
  const { step, cart, seatAssignment } = options;
  const { selection, getTravelersWithSeats, setHasLeft } = seatAssignment;
  const dispatch = useDispatch<AppDispatch>();
  const store = useStore<RootState>();
  const [lastSeat, setLastSeat] = useState<{ segmentCode: string; seat: string }>();

  const getCartWithSeats = (): CartPNR => cart.copySeatsFrom(getTravelersWithSeats());

  const { componentId } = step.props;
  const cartBeforeUpgrade = useRef<CartPNR>(undefined);
  const fareUpgrade = useFareUpgrade({
    ...options,
    onUpgrade: (seat) => {
      // A second upgrade keeps what was selected before the first one.
      cartBeforeUpgrade.current ??= cart;
      setLastSeat({ segmentCode: selection.segmentCode, seat: seat.code });
    },
  });
  // When the user goes back to an earlier step, the selected seats are stored in the local cart, and
  // sent with its next save. If another screen has changed the cart since, the seats are dropped.
  const storeSeatsLocally = useEffectEvent(() => {
    const isCurrent = getStepCart(store.getState(), step.props) === cart;
    const cartWithSeats = getCartWithSeats();
    if (isCurrent && !hasSameTravelers(cart, cartWithSeats)) step.updateLocalCart(cartWithSeats);
  });
  useEffect(() => () => storeSeatsLocally(), []);

  const finish = async (): Promise<void> => {
    selection.close();
    // The next step changes the extras.
    cartBeforeUpgrade.current = undefined;
    const cartWithSeats = getCartWithSeats();
    if (!cart.hasUnsavedChanges && hasSameTravelers(cart, cartWithSeats)) {
      setHasLeft(true);
      step.next();
    } else setHasLeft(await step.saveAndContinue(cartWithSeats));
  };
  const goToNextFlight = (): Promise<void> | void => {
    const travelers = getTravelersWithSeats();
    onContinue(travelers);
    if (selection.isFinalSegment) {
      const isPaid = travelers.some(
        (traveler) => traveler.getSegmentChoiceCurrencyTotal().total > 0,
      );
      dispatch(trackCustomJourney('Seats', isPaid ? 'YES' : 'NO'));
      return finish();
    }
    seatAssignment.goToNextFlight();
    return undefined;
  };

  return {
    /** The seat that was removed or upgraded last: the map shows it to travelers without a seat. */
    lastSeat: lastSeat?.segmentCode === selection.segmentCode ? lastSeat.seat : undefined,
    finish,
    fareUpgrade,
    goToNextFlight,
    goToPreviousFlight: seatAssignment.goToPreviousFlight,
    /**
     * Closes the flow if the user came only to select a seat: there is nothing else to do in it.
     */
    continueWithoutSeat: () => {
      const isLastStep =
        step.props.flowObject.name === FlowNames.CHECKIN_SEAT && selection.isFinalSegment;
      return isLastStep && hasSameTravelers(cart, getCartWithSeats())
        ? NavigationService.dismissAllModals()
        : goToNextFlight();
    },
    /**
     * Removes a seat. In manage booking, this is saved at once, so that other passengers can take
     * the seat. If it was the last premium seat, the fare that came with it is removed as well, and
     * the bags that this fare included are selected again.
     */
    remove: async (seat: SeatUIModel) => {
      selection.remove(seat);
      setLastSeat({ segmentCode: selection.segmentCode, seat: seat.code });
      const hasFareUpgrade = cart.getUnpaidCabinUpgradeAncillaries().length > 0;
      if (!step.isManageBooking && !hasFareUpgrade) return;
      const saved = await step.save(getCartWithSeats());
      // A user who has left may be looking at the seats of another trip.
      if (!Navigation.isOpen(componentId)) return;
      if (saved && hasFareUpgrade) {
        dispatch(initSeatModel(saved.travelerInfo));
        const isDowngraded = saved.getUnpaidCabinUpgradeAncillaries().length === 0;
        if (isDowngraded && cartBeforeUpgrade.current)
          step.updateLocalCart(restoreUnpaidExtras(saved, cartBeforeUpgrade.current));
      }
      await seatAssignment.seatmapsLoad.reload();
    },
  };
};
