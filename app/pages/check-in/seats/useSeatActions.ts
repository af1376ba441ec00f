import { useDispatch, useStore } from 'react-redux';

import type { useSeatChoice } from '#/components/seat-map';
import type { StepControl } from '#/components/step';
import type { BookedTraveler } from '#/models/cart/BookedTraveler';
import type { CartPNR } from '#/models/cart/CartPNR';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { initSeatModel, stepForward } from '#/store/seatmapActions';

const isSame = (one: CartPNR, other: CartPNR): boolean =>
  JSON.stringify(one.travelerInfo) === JSON.stringify(other.travelerInfo);

interface Options {
  step: StepControl;
  cart: CartPNR;
  choice: ReturnType<typeof useSeatChoice>;
  /** Reads the seat maps anew. */
  onSeatsChanged: () => Promise<void>;
}

/** The ways on from the seats of a flight. */
export const useSeatActions = ({ step, cart, choice, onSeatsChanged }: Options) => {
  const dispatch = useDispatch<AppDispatch>();
  const store = useStore<RootState>();

  /** The cart with everybody's seats as they are at this moment. */
  const getChosen = (): CartPNR => {
    const { nonInfantTravelerModelList } = store.getState().seatmap.cart;
    return cart.updateNonInfantTravelers(nonInfantTravelerModelList.toArray() as BookedTraveler[]);
  };

  const finish = (): Promise<void> | void => {
    choice.close();
    const chosen = getChosen();
    return isSame(cart, chosen) ? step.next() : step.saveAndGoOn(chosen);
  };

  return {
    finish,
    goOn: () => {
      choice.close();
      if (choice.isFinalSegment) return finish();
      dispatch(stepForward());
      return undefined;
    },
    /** In manage booking a seat that is given back is free for others at once. */
    remove: async (seat: Parameters<typeof choice.remove>[0]) => {
      choice.remove(seat);
      if (!step.isManageBooking) return;
      const saved = await step.save(getChosen());
      if (saved) dispatch(initSeatModel(saved.travelerInfo));
      await onSeatsChanged();
    },
  };
};
