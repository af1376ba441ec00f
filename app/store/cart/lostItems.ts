import { showMessage } from '#/config/showMessage';
import { removeBoldMarkup } from '#/config/texts/removeBoldMarkup';
import TranslateManager from '#/config/TranslateManager';
import { ADDITIONAL_CARRY_ON_TYPE, formatCarryOnWeightIncrease } from '#/models/base/bagWeights';
import {
  carryOnBaggageTypeArray,
  extraBaggageLightArray,
  extraBaggageTypeArray,
  travelInsuranceAncillaries,
} from '#/models/cart/ancillaryTypes';
import { CartPNR } from '#/models/cart/CartPNR';
import { getBagName } from '#/models/cart/getBagName';
import { getInsuranceTitle } from '#/models/cart/getInsuranceTitle';
import type { LostItem } from '#/models/purchases/lostItems';
import { isActiveCart } from '#/reducers/shoppingCart';
import type { AppThunk, RootState } from '#/store/asyncActions';
import { getStorefront } from '#/store/sessionSelectors';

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

const getName = (state: RootState, { reason, code }: LostItem): string => {
  const { ancillary, booking } = state;
  if (reason === 'SEAT_TAKEN') return code;
  if ([...extraBaggageTypeArray, ...extraBaggageLightArray].includes(code)) {
    return TranslateManager.get('NATIVE_CHECKOUT_CART_DOCUMENTED_BAG', { baggages: 1 });
  }
  if (code in travelInsuranceAncillaries) {
    return TranslateManager.get(getInsuranceTitle([code]));
  }
  const bookingTexts = booking.cmsAncillaries?.ancillaries?.map((text) => text.ancillary);
  const { headline } =
    ancillary.ancillaryDescriptions[code] ?? bookingTexts?.find(({ type }) => type === code) ?? {};
  if (headline) return removeBoldMarkup(headline);
  if (carryOnBaggageTypeArray.includes(code)) {
    const name = TranslateManager.get('NATIVE_CHECKOUT_CART_CARRY_ON_BAG');
    return code === ADDITIONAL_CARRY_ON_TYPE
      ? name
      : `${name} ${formatCarryOnWeightIncrease(getStorefront(state))}`;
  }
  return (
    getBagName(code) ?? TranslateManager.get('NATIVE_PAGETITLE_MY_TRIPS_CHECK_IN_PURCHASE_EXTRAS')
  );
};

const listNames = (state: RootState, lostItems: readonly LostItem[]): string => {
  const names = lostItems.map((item) =>
    [getName(state, item), item.travelerName && `(${item.travelerName})`].join(' ').trim(),
  );
  return [...new Set(names)]
    .map((name) => {
      const quantity = names.filter((other) => other === name).length;
      return quantity > 1 ? `${quantity} × ${name}` : name;
    })
    .join('\n');
};

/** Returns why the items are gone, and what they are. */
export const describeLostItems = (
  state: RootState,
  lostItems: readonly LostItem[],
): { title: string; description: string } => {
  const texts = [...new Set(lostItems.map(({ reason }) => reason))].map((reason) => ({
    title: TranslateManager.get(REASONS[reason]),
    description: listNames(
      state,
      lostItems.filter((item) => item.reason === reason),
    ),
  }));
  if (texts.length === 1) return texts[0]!;
  return {
    title: TranslateManager.get('NATIVE_CART_CHANGE_TITLE'),
    description: texts.map((text) => `${text.title}\n${text.description}`).join('\n\n'),
  };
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
