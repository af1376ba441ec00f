import { useDispatch, useSelector } from 'react-redux';

import { toldWhileOpen } from '#/flows/engine/whileSeen';
import manageBookingFlow from '#/flows/manageBookingFlow';
import { getStepCart, saveStepCart } from '#/flows/stepCart';
import type { CartPNR } from '#/models/cart/CartPNR';
import { useScreenId } from '#/platform/navigation';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { tellOfLostSeat } from '#/store/lostSeat';

import { type Saving, useSaving } from './useSaving';

/** The cart of a managed reservation, for screens that are no step of its flow. */
export const useManagedCart = (pnrCode: string): Saving<CartPNR> & { cart?: CartPNR } => {
  const dispatch = toldWhileOpen(useDispatch<AppDispatch>(), useScreenId());
  const trip = { flowObject: manageBookingFlow, pnrCode };
  const cart = useSelector((state: RootState) => getStepCart(state, trip));
  const { save } = useSaving(cart?.id, (changed: CartPNR) =>
    dispatch(saveStepCart({ ...trip, cart: changed })),
  );
  return {
    cart,
    save: async (...changed) => {
      const saved = await save(...changed);
      dispatch(tellOfLostSeat(saved));
      return saved;
    },
  };
};
