import { ScreenNames } from '#/config/ScreenNames';

import { Flow } from './engine/Flow';
import { PageFlowValidationGuideType, PageType } from './engine/Page';
import { FlowNames } from './FlowNames';
import { checkInBaggageGuide } from './guides/baggageGuides';
import { createLegGuide, alwaysShow } from './guides/legGuide';
import {
  getIsPNRCodeAndLegCodePassengersWaitingList,
  hasUpgradeOfferByPNRCodeAndLegCode,
} from './legSelectors';
import { extras, fromFirstPassenger, paymentConfirmation, step } from './steps';
import waitingListFlow from './waitingListFlow';

const { MODAL } = PageType;
const { CONFIRM, SKIP } = PageFlowValidationGuideType;

export default new Flow(FlowNames.CHECKIN)
  .add(
    step(
      ScreenNames.MY_TRIPS_UPGRADE,
      createLegGuide(({ state, passProps, pnrCode, legCode }) => {
        if (passProps.skipUpgrade) return SKIP;
        if (getIsPNRCodeAndLegCodePassengersWaitingList(state, pnrCode, legCode)) {
          return waitingListFlow;
        }
        return hasUpgradeOfferByPNRCodeAndLegCode(state, pnrCode, legCode) ? CONFIRM : SKIP;
      }),
      { pageType: MODAL, willSelfClose: true },
    ),
  )
  .add(step(ScreenNames.MY_TRIPS_CHECK_IN_PASSENGER_DETAILS, alwaysShow, { pageType: MODAL }))
  .add(
    // The passenger details pass these on if the country requires declarations.
    step(ScreenNames.MY_TRIPS_CHECK_IN_ATTESTATION, ({ passProps: { cart, attestationInfo } }) =>
      cart && attestationInfo ? CONFIRM : SKIP,
    ),
  )
  .add(step(ScreenNames.MY_TRIPS_CHECK_IN_HAZARDOUS_MATERIALS, alwaysShow))
  .add(step(ScreenNames.MY_TRIPS_CHECK_IN_PASSENGER_INFO, alwaysShow, fromFirstPassenger))
  .add(step(ScreenNames.MY_TRIPS_CHECK_IN_SEAT_SELECTION, alwaysShow, fromFirstPassenger))
  .add(step(ScreenNames.MY_TRIPS_CHECK_IN_BAGGAGE_ALLOWANCE, checkInBaggageGuide))
  .add(extras)
  // If there is nothing to pay, the checkout submits the check-in by itself.
  .add(step(ScreenNames.MY_TRIPS_CHECK_IN_CHECKOUT, alwaysShow))
  .add(paymentConfirmation);
