import { ScreenNames } from '#/config/ScreenNames';

import { Flow } from './engine/Flow';
import { FlowNames } from './FlowNames';
import { alwaysShow } from './guides/legGuide';
import { checkout, paymentConfirmation, step } from './steps';

export default new Flow(FlowNames.CHECKIN_BAGGAGE_FROM_BOOKING)
  .add(step(ScreenNames.MY_TRIPS_CHECK_IN_BAGGAGE_ALLOWANCE, alwaysShow))
  .add(checkout)
  .add(paymentConfirmation);
