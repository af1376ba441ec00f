import { ScreenNames } from '#/config/ScreenNames';
import { OPERATION_TYPES } from '#/models/cart/operationTypes';
import { PurchaseOrderUIModel } from '#/models/cart/PurchaseOrderUIModel';
import { isConnected } from '#/platform/network';
import { submitPaymentCheckIn } from '#/store/api/cartActions';
import { isFailure } from '#/store/asyncActions';
import { initSeatModel } from '#/store/seatmapActions';

import { Flow } from './engine/Flow';
import { PageFlowValidationGuideType, PageType } from './engine/Page';
import { FlowNames } from './FlowNames';
import { extrasGuide } from './guides/extrasGuide';
import { forLeg, showForLeg } from './guides/forLeg';
import { getCartByPNRCodeAndLegCode } from './legSelectors';
import { fromFirstPassenger, step } from './steps';

const { MODAL, RESET_TO } = PageType;
const { CONFIRM, SKIP } = PageFlowValidationGuideType;

/** The seat map is not shown here, but the totals of the extras count its travellers. */
const extrasAfterSeats = forLeg((input) => {
  const cart = getCartByPNRCodeAndLegCode(input.state, input.pnrCode, input.legCode);
  if (cart) input.store.dispatch(initSeatModel(cart.travelerInfo));
  return extrasGuide(input);
});

const checkoutIfPaid = forLeg(({ state }) =>
  state.shoppingCart.cartModel.isRequiringPayment ? CONFIRM : SKIP,
);

/** Submits the check-in, unless the checkout has done so with its payment. */
const submitUnpaidCheckin = forLeg(async ({ state, store, pnrCode }) => {
  const { cartModel } = state.shoppingCart;
  if (cartModel.isRequiringPayment) return CONFIRM;
  // An order waits for a lost connection; nobody has to wait with it.
  if (!isConnected()) throw new Error('The device is offline');
  const order = new PurchaseOrderUIModel({
    shoppingCartModel: cartModel,
    operation: OPERATION_TYPES.CHECKIN,
    pnrCode,
  });
  const { language, storefront } = state;
  const answer = await store.dispatch(
    submitPaymentCheckIn(storefront.storefront, language.language, order),
  );
  return isFailure(answer) ? answer : CONFIRM;
});

/** Checks in travellers who stand by for a seat. The check-in flow hands over to it. */
export default new Flow(FlowNames.WAITING_LIST)
  .add(
    step(ScreenNames.MY_TRIPS_WAITING_LIST_INTERSTITIAL, showForLeg, {
      pageType: MODAL,
      willSelfClose: true,
    }),
  )
  .add(step(ScreenNames.MY_TRIPS_CHECK_IN_PASSENGER_DETAILS, showForLeg, { pageType: MODAL }))
  .add(step(ScreenNames.MY_TRIPS_CHECK_IN_HAZARDOUS_MATERIALS, showForLeg))
  .add(step(ScreenNames.MY_TRIPS_CHECK_IN_PASSENGER_INFO, showForLeg, fromFirstPassenger))
  .add(step(ScreenNames.MY_TRIPS_CHECK_IN_PURCHASE_EXTRAS, extrasAfterSeats))
  .add(step(ScreenNames.MY_TRIPS_CHECK_IN_CHECKOUT, checkoutIfPaid))
  .add(
    step(ScreenNames.MY_TRIPS_CHECK_IN_CHECKOUT_PAYMENT_CONFIRMATION, submitUnpaidCheckin, {
      pageType: RESET_TO,
    }),
  );
