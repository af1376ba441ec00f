import { useState } from 'react';
import { useDispatch, useStore } from 'react-redux';

import type { useSeatChoice } from '#/components/seat-map';
import type { StepControl } from '#/components/step';
import { NavigationService } from '#/config/NavigationService';
import { FlowNames } from '#/flows/FlowNames';
import type { BookedTraveler } from '#/models/cart/BookedTraveler';
import type { CartPNR } from '#/models/cart/CartPNR';
import type { SeatUIModel } from '#/models/cart/seatmaps';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { initSeatModel, stepBack, stepForward, updateTravelerIndex } from '#/store/seatmapActions';
import { getSelectedSeats, isBooked } from '#/store/seatmapSelectors';

export const isSame = (one: CartPNR, other: CartPNR): boolean =>
  JSON.stringify(one.travelerInfo) === JSON.stringify(other.travelerInfo);

interface Options {
  step: StepControl;
  cart: CartPNR;
  choice: ReturnType<typeof useSeatChoice>;
  /** Reads the seat maps anew. */
  onSeatsChanged: () => Promise<void>;
  /** The last flight is done. */
  onChosen: (travelers: readonly BookedTraveler[]) => void;
}

/** The ways on from the seats of a flight. */
export const useSeatActions = ({ step, cart, choice, onSeatsChanged, onChosen }: Options) => {
  const dispatch = useDispatch<AppDispatch>();
  const store = useStore<RootState>();
  const [left, setLeft] = useState<{ segmentCode: string; seat: string }>();

  /** Everybody with their seats as they are at this moment. */
  const getSeated = () =>
    store.getState().seatmap.cart.nonInfantTravelerModelList.toArray().filter(isBooked);
  const getChosen = (): CartPNR => cart.takeSeatsOf(getSeated());

  /** On another flight it is the turn of whoever has no seat there yet. */
  const turnTo = (flight: ReturnType<typeof stepForward | typeof stepBack>) => {
    choice.close();
    dispatch(flight);
    const seated = Object.values(getSelectedSeats(store.getState()));
    const next = getSeated().findIndex((_, index) => !seated.includes(index));
    dispatch(updateTravelerIndex(Math.max(next, 0)));
  };

  const finish = (): Promise<void> | void => {
    choice.close();
    const chosen = getChosen();
    return isSame(cart, chosen) ? step.next() : step.saveAndGoOn(chosen);
  };
  const goOn = (): Promise<void> | void => {
    if (choice.isFinalSegment) {
      onChosen(getSeated());
      return finish();
    }
    turnTo(stepForward());
    return undefined;
  };

  return {
    /** The seat that was given back last on this flight. */
    leftSeat: left?.segmentCode === choice.segmentCode ? left.seat : undefined,
    finish,
    goOn,
    goBack: () => {
      turnTo(stepBack());
    },
    /** Who came for a seat alone has nothing left to do when there is none. */
    goOnWithoutSeat: () => {
      const isOver = step.props.flowObject.name === FlowNames.CHECKIN_SEAT && choice.isFinalSegment;
      return isOver && isSame(cart, getChosen()) ? NavigationService.dismissAllModals() : goOn();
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
      if (saved && hasBetterFare) dispatch(initSeatModel(saved.travelerInfo));
      await onSeatsChanged();
    },
  };
};
