/*
 * Reports card benefits, card scans and the results of Timatic document checks. Each handler sends
 * one event, passes its name twice and adds the storefront from the state. Payload fields are
 * picked by name, so a new field in a payload does not reach analytics until its handler lists it.
 */
import { AppConfig } from '#/config/appConfig';
import { TIMATIC_CONSTANTS } from '#/models/cart/timaticConstants';
import { device } from '#/platform/device';

import type { EventMap } from '../eventMap';
import { getStorefront } from '../stateParameters';
import { trackEvent } from '../trackEvent';
import { Tracking } from '../Tracking';

const { EVENTS } = Tracking;

/**
 * Two statuses have a response of their own. Everything else, including null and an unknown
 * status, counts as not OK to board, so a new status needs its own branch here to be reported
 * differently.
 */
const getTimaticResponse = (status?: string | null): string => {
  if (status === TIMATIC_CONSTANTS.STATUS_OK_TO_BOARD) {
    return TIMATIC_CONSTANTS.TRACKING_RESPONSE_OK_TO_BOARD;
  }
  return status === TIMATIC_CONSTANTS.STATUS_CONDITIONAL
    ? TIMATIC_CONSTANTS.TRACKING_RESPONSE_CONDITIONAL
    : TIMATIC_CONSTANTS.TRACKING_RESPONSE_NOT_OK_TO_BOARD;
};

const actionsMap = {
  REDEEM_IMPRESSION: (state, { payload: { cardName, benefit, screenName } }) =>
    trackEvent(EVENTS.REDEEM_IMPRESSION, EVENTS.REDEEM_IMPRESSION, {
      storefront: getStorefront(state),
      cardName,
      benefit,
      screenName,
    }),
  REDEEM: (state, { payload: { cardName, benefit, screenName } }) =>
    trackEvent(EVENTS.REDEEM, EVENTS.REDEEM, {
      storefront: getStorefront(state),
      cardName,
      benefit,
      screenName,
    }),
  // A missing setFavorite is treated like false and reported as 'Remove'.
  CARD_DETAILS: (state, { payload }) =>
    trackEvent(EVENTS.CARD_DETAILS, EVENTS.CARD_DETAILS, {
      storefront: getStorefront(state),
      clickAction: payload.setFavorite ? 'Favorite' : 'Remove',
      cardName: payload.cardName,
    }),
  SCAN_CARD: (state) =>
    trackEvent(EVENTS.SCAN_DETAILS, EVENTS.SCAN_DETAILS, { storefront: getStorefront(state) }),
  // The shorthand fields make these payload names the names of the event parameters too, so
  // renaming one here changes the reported data.
  HOME_VISA: (state, { payload: { beneficio, cardName, clickBeneficio, screenName } }) =>
    trackEvent(EVENTS.VISA_HOME_EVENT, EVENTS.VISA_HOME_EVENT, {
      beneficio,
      cardName,
      clickBeneficio,
      screenName,
      storefront: getStorefront(state),
    }),

  // The impression always names the visa document, whereas the filled event below takes its
  // document from the payload. Both join the airports with a hyphen, so MEX and JFK give
  // 'MEX-JFK'.
  TIMATIC_IMPRESSION: (state, { payload: { origin, destination, pnrCode } }) =>
    trackEvent(EVENTS.TIMATIC_IMPRESSION_EVENT, EVENTS.TIMATIC_IMPRESSION_EVENT, {
      document: TIMATIC_CONSTANTS.TRACKING_DOCUMENT_VISA,
      route: `${origin}-${destination}`,
      PNR: pnrCode,
      storefront: getStorefront(state),
    }),
  TIMATIC_FILLED: (state, { payload }) =>
    trackEvent(EVENTS.TIMATIC_FILLED_EVENT, EVENTS.TIMATIC_FILLED_EVENT, {
      document: payload.document,
      response: getTimaticResponse(payload.timaticStatus),
      airline: payload.airline,
      route: `${payload.origin}-${payload.destination}`,
      PNR: payload.pnrCode,
      storefront: getStorefront(state),
    }),
  // The route arrives ready-made, unlike in the two handlers above. The operating system and the
  // environment come from the device and the app configuration, not from the state.
  CHECKIN_TIMATIC: (state, { payload }) =>
    trackEvent(EVENTS.CHECKIN_TIMATIC, EVENTS.CHECKIN_TIMATIC, {
      checkinType: payload.checkinType,
      passengersNumber: payload.passengersNumber,
      passengersNumberFail: payload.passengersNumberFail,
      checkinRoute: payload.checkinRoute,
      PNR: payload.PNR,
      storefront: getStorefront(state),
      platform: device.osName,
      environment: AppConfig.getEnvironment(),
    }),
} satisfies EventMap;

export default actionsMap;
