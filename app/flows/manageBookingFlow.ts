import { ScreenNames } from '#/config/ScreenNames';

import { Flow } from './engine/Flow';
import { PageFlowValidationGuideType, PageType } from './engine/Page';
import { FlowNames } from './FlowNames';
import { manageBookingBaggageGuide } from './guides/baggageGuides';
import { manageCheckoutOrConfirmation } from './guides/checkoutGuides';
import { createLegGuide, getReservation, alwaysShow } from './guides/legGuide';
import { extras, fromFirstPassenger, paymentConfirmation, step, upgradeOffer } from './steps';

const { CONFIRM, SKIP } = PageFlowValidationGuideType;

const passengerDetailsOfSeveral = createLegGuide(({ state, pnrCode }) => {
  const [cart] = getReservation(state, pnrCode).carts?.getAllCarts() ?? [];
  return cart?.getNumberOfTravelers() === 1 ? SKIP : CONFIRM;
});

const seatsUnlessStandby = createLegGuide(({ state, pnrCode, legCode }) =>
  getReservation(state, pnrCode).getLegByCode(legCode)?.standByReservation ? SKIP : CONFIRM,
);

export default new Flow(FlowNames.MANAGE_BOOKING)
  .add(upgradeOffer)
  .add(
    step(ScreenNames.MY_TRIPS_CHECK_IN_PASSENGER_DETAILS, passengerDetailsOfSeveral, {
      pageType: PageType.MODAL,
    }),
  )
  .add(step(ScreenNames.MY_TRIPS_CHECK_IN_PASSENGER_INFO, alwaysShow, fromFirstPassenger))
  .add(step(ScreenNames.MY_TRIPS_CHECK_IN_SEAT_SELECTION, seatsUnlessStandby, fromFirstPassenger))
  .add(step(ScreenNames.MY_TRIPS_CHECK_IN_BAGGAGE_ALLOWANCE, manageBookingBaggageGuide))
  .add(extras)
  .add(step(ScreenNames.MY_TRIPS_CHECK_IN_CHECKOUT, manageCheckoutOrConfirmation))
  .add(paymentConfirmation);
