import { ScreenNames } from '#/config/ScreenNames';

import { Flow } from './engine/Flow';
import { PageType } from './engine/Page';
import { FlowNames } from './FlowNames';
import { selectInCheckInCart } from './guides/selectionGuides';
import { checkout, paymentConfirmation, step } from './steps';

/** Buys an extra that the home screen offers. */
export default new Flow(FlowNames.PURCHASE_EXTRA)
  .add(
    step(ScreenNames.MY_TRIPS_CHECK_IN_PURCHASE_EXTRAS, selectInCheckInCart, {
      pageType: PageType.MODAL,
      defaultPassProps: { selectedAncillaryType: '' },
    }),
  )
  .add(checkout)
  .add(paymentConfirmation);
