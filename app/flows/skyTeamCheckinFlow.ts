import { ScreenNames } from '#/config/ScreenNames';

import { Flow } from './engine/Flow';
import { PageType } from './engine/Page';
import { FlowNames } from './FlowNames';
import { alwaysShow } from './guides/legGuide';
import { passengerInfoIfMissing } from './guides/passengerInfoGuide';
import { fromFirstPassenger, paymentConfirmation, step } from './steps';

const { MODAL, RESET_TO } = PageType;

export default new Flow(FlowNames.SKYTEAM_CHECKIN)
  .add(step(ScreenNames.MY_TRIPS_CHECK_IN_PASSENGER_DETAILS, alwaysShow, { pageType: MODAL }))
  .add(step(ScreenNames.MY_TRIPS_CHECK_IN_HAZARDOUS_MATERIALS, alwaysShow))
  .add(
    step(ScreenNames.MY_TRIPS_CHECK_IN_PASSENGER_INFO, passengerInfoIfMissing, {
      ...fromFirstPassenger,
      pageType: RESET_TO,
    }),
  )
  .add(step(ScreenNames.MY_TRIPS_CHECK_IN_SKY_TEAM_SUMMARY, alwaysShow))
  // The summary opens the confirmation by itself.
  .add(paymentConfirmation);
