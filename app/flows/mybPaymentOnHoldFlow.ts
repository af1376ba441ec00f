import { ScreenNames } from '#/config/ScreenNames';

import { Flow } from './engine/Flow';
import { Page } from './engine/Page';
import { FlowNames } from './FlowNames';
import { alwaysShow } from './guides/legGuide';
import { paymentConfirmation, step } from './steps';

export default new Flow(FlowNames.MYB_PAYMENT_ON_HOLD)
  .add(step(ScreenNames.MY_TRIPS_CHECK_IN_CHECKOUT, alwaysShow))
  .add(paymentConfirmation)
  // This page never opens. The survey after the payment identifies the flow by its last page.
  .add(new Page(ScreenNames.MY_TRIPS));
