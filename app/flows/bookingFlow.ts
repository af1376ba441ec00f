import { ScreenNames } from '#/config/ScreenNames';

import { Flow } from './engine/Flow';
import { Page, PageType } from './engine/Page';
import { FlowNames } from './FlowNames';

const { MODAL, RESET_TO } = PageType;

/**
 * Books a flight. The results of each further leg are opened by the results before them, so a screen
 * deeper in the stack can be the one that goes on to the passengers.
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
  // Takes the place of the steps before it, so that nobody comes back to what is paid.
  .add(new Page(ScreenNames.BOOKING_CONFIRMATION, { pageType: RESET_TO }));
