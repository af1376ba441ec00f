import { ScreenNames } from '#/config/ScreenNames';

import { Flow } from './engine/Flow';
import { PageType } from './engine/Page';
import { FlowNames } from './FlowNames';
import { selectAllForCheckIn } from './guides/selectionGuides';
import { checkout, loading, paymentConfirmation, step } from './steps';

export default new Flow(FlowNames.PURCHASE_EXTRA)
  // Covers the screen at once, because a press for another trip would replace the cart.
  .add(loading('NATIVE_PAGETITLE_MY_TRIPS_CHECK_IN_PURCHASE_EXTRAS'))
  .add(
    step(ScreenNames.MY_TRIPS_CHECK_IN_PURCHASE_EXTRAS, selectAllForCheckIn, {
      pageType: PageType.RESET_TO,
    }),
  )
  .add(checkout)
  .add(paymentConfirmation);
