import type { CartPNR } from '#/models/cart/CartPNR';
import { getMYBPNRCartUIModel } from '#/store/cart/manageCartSelectors';

import { PageFlowValidationGuideType, type PageGuide } from '../engine/Page';
import { createLegGuide } from './legGuide';

const { CONFIRM, SKIP, POP_TO_ROOT } = PageFlowValidationGuideType;

/** The checkout pays for the whole cart, which may have items for other flights of the trip. */
const isPaymentDue = (cart: CartPNR): boolean =>
  cart.isRequiringPayment === true || cart.getTotalShoppingCartPoints() > 0;

const createCheckoutGuide = (otherwise: typeof SKIP | typeof POP_TO_ROOT) =>
  createLegGuide(({ state }) => (isPaymentDue(state.shoppingCart.cartModel) ? CONFIRM : otherwise));

export const checkoutOrConfirmation = createCheckoutGuide(SKIP);

export const checkoutOrEnd = createCheckoutGuide(POP_TO_ROOT);

const manageCartGuide = createLegGuide(({ state, pnrCode }) => {
  const cart = getMYBPNRCartUIModel(state, pnrCode);
  if (!cart) throw new Error('The store holds no manage-booking cart');
  return isPaymentDue(cart) ? CONFIRM : SKIP;
});

export const manageCheckoutOrConfirmation: PageGuide = (input) => {
  try {
    return manageCartGuide(input);
  } catch (error) {
    console.warn('error on checkOut.setValidationGuide', error);
    return CONFIRM;
  }
};
