import { ScreenNames } from '#/config/ScreenNames';

import { Flow } from './engine/Flow';
import { PageType } from './engine/Page';
import { FlowNames } from './FlowNames';
import { alwaysShow } from './guides/legGuide';
import { step } from './steps';

/** Buys a better cabin for a leg. */
export default new Flow(FlowNames.UPGRADE)
  .add(
    step(ScreenNames.UPGRADE_CONFIRMATION, alwaysShow, {
      pageType: PageType.MODAL,
    }),
  )
  .add(step(ScreenNames.MY_TRIPS_CHECK_IN_CHECKOUT, alwaysShow))
  // As after every payment, nobody comes back to the checkout.
  .add(step(ScreenNames.UPGRADE_PAYMENT_CONFIRMATION, alwaysShow, { pageType: PageType.RESET_TO }));
