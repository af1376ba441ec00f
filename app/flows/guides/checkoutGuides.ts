import type { CartPNR } from '#/models/cart/CartPNR';
import { getMYBPNRCartUIModel } from '#/store/manageCartSelectors';

import { PageFlowValidationGuideType, type PageGuide } from '../engine/Page';
import { forLeg } from './forLeg';

const { CONFIRM, SKIP, POP_TO_ROOT } = PageFlowValidationGuideType;

/** The checkout pays for everything in the cart, also for another flight of the trip. */
const isPaymentDue = (cart: CartPNR): boolean =>
  cart.isRequiringPayment === true || cart.getTotalShoppingCartPoints() > 0;

const checkoutOr = (otherwise: typeof SKIP | typeof POP_TO_ROOT) =>
  forLeg(({ state }) => (isPaymentDue(state.shoppingCart.cartModel) ? CONFIRM : otherwise));

/** With nothing to pay the confirmation follows at once. */
export const checkoutOrConfirmation = checkoutOr(SKIP);

/** With nothing to pay the flow is over. */
export const checkoutOrEnd = checkoutOr(POP_TO_ROOT);

const checkoutOfManageCart = forLeg(({ state, pnrCode }) => {
  const cart = getMYBPNRCartUIModel(state, pnrCode);
  if (!cart) throw new Error('The store holds no manage-booking cart');
  return isPaymentDue(cart) ? CONFIRM : SKIP;
});

/** Decides by the reservation's manage cart; when in doubt the person sees what there is to pay. */
export const manageCheckoutOrConfirmation: PageGuide = (input) => {
  try {
    return checkoutOfManageCart(input);
  } catch (error) {
    console.warn('error on checkOut.setValidationGuide', error);
    return CONFIRM;
  }
};
