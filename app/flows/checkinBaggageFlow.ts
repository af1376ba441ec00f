import { ScreenNames } from '#/config/ScreenNames';

import { Flow } from './engine/Flow';
import { PageType } from './engine/Page';
import { FlowNames } from './FlowNames';
import { checkoutOrEnd } from './guides/checkoutGuides';
import { alwaysShow } from './guides/legGuide';
import { skipPassengerDetails } from './guides/selectionGuides';
import { loading, paymentConfirmation, step } from './steps';

/**
 * Adds bags to a leg in check-in. If it begins on the passenger details, which save their own cart,
 * it continues from there.
 */
export default new Flow(FlowNames.CHECKIN_BAGGAGE)
  .add(loading('NATIVE_PAGETITLE_MY_TRIPS_CHECK_IN_PASSENGER_DETAILS'))
  .add(
    step(ScreenNames.MY_TRIPS_CHECK_IN_PASSENGER_DETAILS, skipPassengerDetails, {
      pageType: PageType.RESET_TO,
    }),
  )
  .add(step(ScreenNames.MY_TRIPS_CHECK_IN_BAGGAGE_ALLOWANCE, alwaysShow))
  .add(step(ScreenNames.MY_TRIPS_CHECK_IN_PURCHASE_EXTRAS, alwaysShow))
  .add(step(ScreenNames.MY_TRIPS_CHECK_IN_CHECKOUT, checkoutOrEnd))
  .add(paymentConfirmation);
