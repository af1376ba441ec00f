import { ScreenNames } from '#/config/ScreenNames';

import { Flow } from './engine/Flow';
import { PageType } from './engine/Page';
import { FlowNames } from './FlowNames';
import { alwaysShow } from './guides/legGuide';
import { step } from './steps';

export default new Flow(FlowNames.UPGRADE)
  .add(
    step(ScreenNames.UPGRADE_CONFIRMATION, alwaysShow, {
      pageType: PageType.MODAL,
    }),
  )
  .add(step(ScreenNames.MY_TRIPS_CHECK_IN_CHECKOUT, alwaysShow))
  // Replaces the previous steps, so that the user cannot go back to them after the payment.
  .add(step(ScreenNames.UPGRADE_PAYMENT_CONFIRMATION, alwaysShow, { pageType: PageType.RESET_TO }));
