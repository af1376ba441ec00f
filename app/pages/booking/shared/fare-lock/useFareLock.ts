import { useDispatch, useSelector } from 'react-redux';

import { MessageFormat } from '#/config/MessageFormat';
import { isBusy } from '#/flows/engine/busyScreens';
import { updateFareLock } from '#/store/api/bookingActions';
import type { RootState } from '#/store/asyncActions';
import { getStorefront } from '#/store/sessionSelectors';

interface FareLockOffer {
  isSelected: boolean;
  /** What it costs to hold the fare. */
  price: string;
  currency: string;
  days: number;
  /** The market of the United States has words of its own. */
  isUSA: boolean;
  /** The cart keeps the choice; the airline hears of it with the next save. */
  toggle: () => void;
}

/** The offer to hold the fare of the new booking for a fee, and to pay it later; none where the airline makes none. */
export const useFareLock = (): FareLockOffer | null => {
  const dispatch = useDispatch();
  const cart = useSelector(({ booking }: RootState) => booking.bookingShoppingCart);
  const isUSA = useSelector(getStorefront) === 'us';
  const offer = cart?.getFareLockPrice();
  if (!cart || !offer) return null;
  return {
    isSelected: cart.isFareLockOfferSelected,
    price: MessageFormat.formatCurrency(offer.money, true),
    currency: offer.currencyCode ?? '',
    days: isUSA ? 3 : 2,
    isUSA,
    toggle: () => {
      // What is on its way to the airline would undo it.
      if (isBusy(cart.getCartId() ?? '')) return;
      dispatch(updateFareLock(cart.setFareLockOfferSelect(!cart.isFareLockOfferSelected)));
    },
  };
};
