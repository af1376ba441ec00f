import { showMessage } from '#/config/showMessage';
import { removeBoldMarkup } from '#/config/texts/removeBoldMarkup';
import TranslateManager from '#/config/TranslateManager';
import {
  carryOnBaggageTypeArray,
  extraBaggageLightArray,
  extraBaggageTypeArray,
} from '#/models/cart/ancillaryTypes';
import { CartPNR } from '#/models/cart/CartPNR';
import { getBagName } from '#/models/cart/getBagName';
import type { LostItem } from '#/models/purchases/lostItems';
import { isActiveCart } from '#/reducers/shoppingCart';
import type { AppThunk, RootState } from '#/store/asyncActions';

export interface CartWithLostItems {
  lostItems: readonly LostItem[];
}

export const hasLostSeat = ({ lostItems }: CartWithLostItems): boolean =>
  lostItems.some(({ reason }) => reason === 'SEAT_TAKEN');

const REASONS = {
  SEAT_TAKEN: 'NATIVE_SEATS_WARNING_NOT_AVAILABLE',
  BAG_DROP_CLOSED: 'NATIVE_CART_BAG_DROP_CLOSED',
  UNAVAILABLE: 'NATIVE_CART_ITEM_UNAVAILABLE',
} as const;

const getName = ({ ancillary, booking }: RootState, { reason, code }: LostItem): string => {
  if (reason === 'SEAT_TAKEN') return code;
  if ([...extraBaggageTypeArray, ...extraBaggageLightArray].includes(code)) {
    return TranslateManager.get('NATIVE_CHECKOUT_CART_DOCUMENTED_BAG');
  }
  const bookingTexts = booking.cmsAncillaries?.ancillaries?.map((text) => text.ancillary);
  const { headline } =
    ancillary.ancillaryDescriptions[code] ?? bookingTexts?.find(({ type }) => type === code) ?? {};
  if (headline) return removeBoldMarkup(headline);
  return carryOnBaggageTypeArray.includes(code)
    ? TranslateManager.get('NATIVE_CHECKOUT_CART_CARRY_ON_BAG')
    : (getBagName(code) ?? code);
};

export interface LostItemsText {
  /** Why the items are gone. */
  title: string;
  /** What is gone, and whose it was. */
  description: string;
}

export const describeLostItems = (
  state: RootState,
  lostItems: readonly LostItem[],
): LostItemsText => {
  const reasons = lostItems.map(({ reason }) => TranslateManager.get(REASONS[reason]));
  const names = lostItems.map((item) =>
    item.travelerName ? `${getName(state, item)} (${item.travelerName})` : getName(state, item),
  );
  const lines = [...new Set(names)].map((name) => {
    const quantity = names.filter((other) => other === name).length;
    return quantity > 1 ? `${quantity} × ${name}` : name;
  });
  return { title: [...new Set(reasons)].join(' '), description: lines.join('\n') };
};

/**
 * Names what the server has left out of a cart. Does nothing if the user has opened another trip
 * meanwhile, because the notice would seem to be about that one.
 */
export const showLostItems =
  (cart: CartWithLostItems): AppThunk =>
  (_dispatch, getState) => {
    if (cart.lostItems.length === 0) return;
    if (cart instanceof CartPNR && !isActiveCart(getState(), cart)) return;
    const { title, description } = describeLostItems(getState(), cart.lostItems);
    void showMessage(title, description);
  };
