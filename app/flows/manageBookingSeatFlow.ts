import { ScreenNames } from '#/config/ScreenNames';

import { Flow } from './engine/Flow';
import { FlowNames } from './FlowNames';
import { showForLeg } from './guides/forLeg';
import {
  checkout,
  extras,
  fromFirstPassenger,
  paymentConfirmation,
  step,
  upgradeOffer,
} from './steps';

/** Changes the seats of a booked leg. */
export default new Flow(FlowNames.MANAGE_BOOKING_SEAT)
  .add(upgradeOffer)
  .add(step(ScreenNames.MY_TRIPS_CHECK_IN_SEAT_SELECTION, showForLeg, fromFirstPassenger))
  .add(extras)
  .add(checkout)
  .add(paymentConfirmation);
