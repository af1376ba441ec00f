import { useEffect, useRef, useState } from 'react';
import { useDispatch } from 'react-redux';

import type { SeatAssignment } from '#/components/seat-map';
import type { StepControl } from '#/components/step';
import { NavigationService } from '#/config/NavigationService';
import { FlowNames } from '#/flows/FlowNames';
import type { BookedTraveler } from '#/models/cart/BookedTraveler';
import type { CartPNR } from '#/models/cart/CartPNR';
import type { SeatUIModel } from '#/models/cart/seatmaps';
import { Navigation, useScreenEvents } from '#/platform/navigation';
import { useEffectEvent } from '#/platform/useEffectEvent';
import type { AppDispatch } from '#/store/asyncActions';
import { initSeatModel, trackCustomJourney } from '#/store/seatmapActions';

const hasSameTravelers = (one: CartPNR, other: CartPNR): boolean =>
  JSON.stringify(one.travelerInfo) === JSON.stringify(other.travelerInfo);

interface Options {
  step: StepControl;
  cart: CartPNR;
  seatAssignment: SeatAssignment<BookedTraveler>;
  /** Somebody goes on from a flight. */
  onContinue: (travelers: readonly BookedTraveler[]) => void;
}

/** The ways on from the seats of a flight. */
export const useSeatActions = ({ step, cart, seatAssignment, onContinue }: Options) => {
  const { choice, getTravelersWithSeats } = seatAssignment;
  const dispatch = useDispatch<AppDispatch>();
  const [left, setLeft] = useState<{ segmentCode: string; seat: string }>();

  const getChosen = (): CartPNR => cart.copySeatsFrom(getTravelersWithSeats());

  // Who goes back finds the chosen seats again: the next save of an earlier step tells the airline.
  const foundCart = useRef(cart);
  // Who comes back from a later step sees which seats are free by now.
  const hasLeft = useRef(false);
  useScreenEvents({
    componentDidAppear: () => {
      foundCart.current = cart;
      if (hasLeft.current) void seatAssignment.restart();
      hasLeft.current = false;
    },
  });
  const { componentId } = step.props;
  useEffect(() => {
    // What changes it while the seats are in view is saved from here: a seat that somebody took, or that was given back.
    if (Navigation.getTopScreenId() === componentId) foundCart.current = cart;
  }, [cart, componentId]);
  const keepSeats = useEffectEvent(() => {
    const chosen = getChosen();
    if (cart === foundCart.current && !hasSameTravelers(cart, chosen)) step.updateLocalCart(chosen);
  });
  useEffect(() => () => keepSeats(), []);

  const finish = (): Promise<void> | void => {
    choice.close();
    hasLeft.current = true;
    const chosen = getChosen();
    return hasSameTravelers(cart, chosen) ? step.next() : step.saveAndContinue(chosen);
  };
  const goToNextFlight = (): Promise<void> | void => {
    const seated = getTravelersWithSeats();
    onContinue(seated);
    if (choice.isFinalSegment) {
      const isPaid = seated.some((one) => one.getSegmentChoiceCurrencyTotal().total > 0);
      dispatch(trackCustomJourney('Seats', isPaid ? 'YES' : 'NO'));
      return finish();
    }
    seatAssignment.goToNextFlight();
    return undefined;
  };

  return {
    /** The seat that was given back last on this flight. */
    removedSeat: left?.segmentCode === choice.segmentCode ? left.seat : undefined,
    finish,
    goToNextFlight,
    goBack: seatAssignment.goBack,
    /** Who came for a seat alone has nothing left to do when there is none. */
    continueWithoutSeat: () => {
      const isOver = step.props.flowObject.name === FlowNames.CHECKIN_SEAT && choice.isFinalSegment;
      return isOver && hasSameTravelers(cart, getChosen())
        ? NavigationService.dismissAllModals()
        : goToNextFlight();
    },
    /**
     * In manage booking a seat that is given back is free for others at once. With the last one in front
     * goes the fare that it brought.
     */
    remove: async (seat: SeatUIModel) => {
      choice.remove(seat);
      setLeft({ segmentCode: choice.segmentCode, seat: seat.code });
      const hasBetterFare = cart.getUnpaidCabinUpgradeAncillaries().length > 0;
      if (!step.isManageBooking && !hasBetterFare) return;
      const saved = await step.save(getChosen());
      // Whoever has left may look at the seats of another trip.
      if (!Navigation.isOpen(componentId)) return;
      if (saved && hasBetterFare) dispatch(initSeatModel(saved.travelerInfo));
      await seatAssignment.seatmapsLoad.reload();
    },
  };
};
