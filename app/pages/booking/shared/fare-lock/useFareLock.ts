import { useDispatch, useSelector } from 'react-redux';

import { MessageFormat } from '#/config/MessageFormat';
import { isBusy } from '#/flows/engine/busyScreens';
import { updateFareLock } from '#/store/api/bookingActions';
import type { RootState } from '#/store/asyncActions';
import { getStorefront } from '#/store/sessionSelectors';

interface FareLockOffer {
  isSelected: boolean;
  price: string;
  currency: string;
  days: number;
  isUSA: boolean;
  /** Changes the local cart. The server gets the change with the next save. */
  toggle: () => void;
}

export const useFareLock = (): FareLockOffer | null => {
  const dispatch = useDispatch();
  const cart = useSelector(({ booking }: RootState) => booking.bookingShoppingCart);
  const isUSA = useSelector(getStorefront) === 'us';
  const offer = cart?.getFareLockPrice();
  if (!cart || !offer) return null;
  return {
    isSelected: cart.isFareLockOfferSelected,
    price: MessageFormat.formatCurrency(offer.money, { alwaysShowsCents: true }),
    currency: offer.currencyCode ?? '',
    days: isUSA ? 3 : 2,
    isUSA,
    toggle: () => {
      // The response of a pending save would undo the change.
      if (isBusy(cart.getCartId() ?? '')) return;
      dispatch(updateFareLock(cart.setFareLockOfferSelect(!cart.isFareLockOfferSelected)));
    },
  };
};
