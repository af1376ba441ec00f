import { useDispatch, useSelector } from 'react-redux';

import manageBookingFlow from '#/flows/manageBookingFlow';
import { getStepCart, saveStepCart } from '#/flows/stepCart';
import type { CartPNR } from '#/models/cart/CartPNR';
import { Navigation, useScreenId } from '#/platform/navigation';
import type { AppDispatch, RootState } from '#/store/asyncActions';
import { restrictDispatch } from '#/store/restrictDispatch';

import { type CartSaver, useCartSaver } from './useCartSaver';

export const useManageBookingCart = (pnrCode: string): CartSaver<CartPNR> & { cart?: CartPNR } => {
  const screenId = useScreenId();
  const dispatch = restrictDispatch(useDispatch<AppDispatch>(), {
    showsFailure: () => Navigation.isOpen(screenId),
  });
  const trip = { flowObject: manageBookingFlow, pnrCode };
  const cart = useSelector((state: RootState) => getStepCart(state, trip));
  const saving = useCartSaver(cart?.id, (changed: CartPNR) =>
    dispatch(saveStepCart({ ...trip, cart: changed })),
  );
  return { ...saving, cart };
};
