import { ScreenNames } from '#/config/ScreenNames';

import { Flow } from './engine/Flow';
import { FlowNames } from './FlowNames';
import { alwaysShow } from './guides/legGuide';
import {
  checkout,
  extras,
  fromFirstPassenger,
  paymentConfirmation,
  step,
  upgradeOffer,
} from './steps';

export default new Flow(FlowNames.MANAGE_BOOKING_SEAT)
  .add(upgradeOffer)
  .add(step(ScreenNames.MY_TRIPS_CHECK_IN_SEAT_SELECTION, alwaysShow, fromFirstPassenger))
  .add(extras)
  .add(checkout)
  .add(paymentConfirmation);
