import { ScreenNames } from '#/config/ScreenNames';

import { Flow } from './engine/Flow';
import { PageType } from './engine/Page';
import { FlowNames } from './FlowNames';
import { checkoutOrEnd } from './guides/checkoutGuides';
import { alwaysShow } from './guides/legGuide';
import { skipPassengerDetails } from './guides/selectionGuides';
import { fromFirstPassenger, loading, paymentConfirmation, step } from './steps';

export default new Flow(FlowNames.CHECKIN_SEAT)
  .add(loading('NATIVE_PAGETITLE_MY_TRIPS_CHECK_IN_PASSENGER_DETAILS'))
  .add(
    step(ScreenNames.MY_TRIPS_CHECK_IN_PASSENGER_DETAILS, skipPassengerDetails, {
      pageType: PageType.RESET_TO,
    }),
  )
  .add(step(ScreenNames.MY_TRIPS_CHECK_IN_SEAT_SELECTION, alwaysShow, fromFirstPassenger))
  .add(step(ScreenNames.MY_TRIPS_CHECK_IN_PURCHASE_EXTRAS, alwaysShow))
  .add(step(ScreenNames.MY_TRIPS_CHECK_IN_CHECKOUT, checkoutOrEnd))
  .add(paymentConfirmation);
