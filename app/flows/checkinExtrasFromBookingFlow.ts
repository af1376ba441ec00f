import { ScreenNames } from '#/config/ScreenNames';

import { Flow } from './engine/Flow';
import { FlowNames } from './FlowNames';
import { alwaysShow } from './guides/legGuide';
import { checkout, paymentConfirmation, step } from './steps';

export default new Flow(FlowNames.CHECKIN_EXTRAS_FROM_BOOKING)
  .add(step(ScreenNames.MY_TRIPS_CHECK_IN_PURCHASE_EXTRAS, alwaysShow))
  .add(checkout)
  .add(paymentConfirmation);
