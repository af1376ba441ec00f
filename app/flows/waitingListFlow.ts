import { ScreenNames } from '#/config/ScreenNames';
import { isConnected } from '#/platform/network';
import { initSeatModel } from '#/store/cart/seatmapActions';
import { payCart } from '#/store/payment/payCart';
import { restrictDispatch } from '#/store/restrictDispatch';

import { Flow } from './engine/Flow';
import { flowStore } from './engine/flowStore';
import { PageFlowValidationGuideType, PageType } from './engine/Page';
import { FlowNames } from './FlowNames';
import { extrasGuide } from './guides/extrasGuide';
import { createLegGuide, getReservation, alwaysShow } from './guides/legGuide';
import { getCartByPNRCodeAndLegCode } from './legSelectors';
import { fromFirstPassenger, step } from './steps';

const { MODAL, RESET_TO } = PageType;
const { CONFIRM, SKIP } = PageFlowValidationGuideType;

/** This flow shows no seat map, but the totals of the extras need its travelers. */
const extrasAfterSeats = createLegGuide((input) => {
  const cart = getCartByPNRCodeAndLegCode(input.state, input.pnrCode, input.legCode);
  if (cart) input.store.dispatch(initSeatModel(cart.travelerInfo));
  return extrasGuide(input);
});

const checkoutIfPaymentDue = createLegGuide(({ state }) =>
  state.shoppingCart.cartModel.isRequiringPayment ? CONFIRM : SKIP,
);

/** Submits the check-in, unless the checkout has already done so with the payment. */
const submitUnpaidCheckin = createLegGuide(async ({ state, pnrCode }) => {
  const { cartModel } = state.shoppingCart;
  if (cartModel.isRequiringPayment) return CONFIRM;
  // Without a connection, the order would wait for it, and the user would have to wait, too.
  if (!isConnected()) throw new Error('The device is offline');
  const pnrUIModel = getReservation(state, pnrCode);
  // The store's own dispatch also works after the steps are closed, when the result of the check-in
  // is loaded.
  const { dispatch } = await flowStore;
  const result = await restrictDispatch(dispatch, { showsFailure: false })(
    payCart({ cart: cartModel, pnrUIModel }),
  );
  if (result.kind === 'paid') return CONFIRM;
  if (result.kind !== 'ended' && result.failure) return result.failure;
  throw new Error('The check-in was refused');
});

export default new Flow(FlowNames.WAITING_LIST)
  .add(
    step(ScreenNames.MY_TRIPS_WAITING_LIST_INTERSTITIAL, alwaysShow, {
      pageType: MODAL,
      willSelfClose: true,
    }),
  )
  .add(step(ScreenNames.MY_TRIPS_CHECK_IN_PASSENGER_DETAILS, alwaysShow, { pageType: MODAL }))
  .add(step(ScreenNames.MY_TRIPS_CHECK_IN_HAZARDOUS_MATERIALS, alwaysShow))
  .add(step(ScreenNames.MY_TRIPS_CHECK_IN_PASSENGER_INFO, alwaysShow, fromFirstPassenger))
  .add(step(ScreenNames.MY_TRIPS_CHECK_IN_PURCHASE_EXTRAS, extrasAfterSeats))
  .add(step(ScreenNames.MY_TRIPS_CHECK_IN_CHECKOUT, checkoutIfPaymentDue))
  .add(
    step(ScreenNames.MY_TRIPS_CHECK_IN_CHECKOUT_PAYMENT_CONFIRMATION, submitUnpaidCheckin, {
      pageType: RESET_TO,
    }),
  );
