import { ScreenNames } from '#/config/ScreenNames';

import { Flow } from './engine/Flow';
import { Page, PageType } from './engine/Page';
import { FlowNames } from './FlowNames';

const { MODAL, RESET_TO } = PageType;

/**
 * Books a flight. The results of each leg open those of the next one, so a screen deeper in the
 * stack may be the one that continues with the passengers.
 */
export default new Flow(FlowNames.BOOKING)
  .add(
    new Page(ScreenNames.BOOKING_FLIGHT_SEARCH_RESULT, {
      pageType: MODAL,
      shouldPersistPassProps: true,
    }),
  )
  .add(new Page(ScreenNames.BOOKING_PASSENGER_SELECTION))
  .add(new Page(ScreenNames.BOOKING_SEAT_SELECTION))
  .add(new Page(ScreenNames.BOOKING_ANCILLARIES))
  .add(new Page(ScreenNames.BOOKING_PAYMENT))
  // Replaces the previous steps, so that the user cannot go back to them after the payment.
  .add(new Page(ScreenNames.BOOKING_CONFIRMATION, { pageType: RESET_TO }));
