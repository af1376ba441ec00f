import { ScreenNames } from '#/config/ScreenNames';

import { Flow } from './engine/Flow';
import { PageType } from './engine/Page';
import { FlowNames } from './FlowNames';
import { manageBaggageGuide } from './guides/baggageGuides';
import { checkout, extras, loading, paymentConfirmation, step, upgradeOffer } from './steps';

export default new Flow(FlowNames.MANAGE_BOOKING_BAGGAGE)
  .add(upgradeOffer)
  .add(loading('NATIVE_MANAGEBOOKING_PAGETITLE'))
  .add(
    step(ScreenNames.MY_TRIPS_CHECK_IN_BAGGAGE_ALLOWANCE, manageBaggageGuide, {
      pageType: PageType.RESET_TO,
    }),
  )
  .add(extras)
  .add(checkout)
  .add(paymentConfirmation);
