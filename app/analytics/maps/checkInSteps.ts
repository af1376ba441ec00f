/*
 * Reports what happens during check-in: steps, simple clicks, benefits, restrictions and document
 * scans. Simple clicks share one factory that varies only two texts, and the passport events share
 * describeFlight, which reads the current reservation from the state. Other handlers combine their
 * payload with the storefront, and the order of the two decides which one wins.
 */
import type { RootState } from '#/store/asyncActions';
import type { TrackingPayloads } from '#/store/tracking/TrackingPayloads';

import type { EventMap } from '../eventMap';
import {
  getCurrentPNRCode,
  getCurrentPNRFlightNumber,
  getCurrentPNRFlightType,
  getCurrentPNRRoute,
  getCurrentPNRTicketNumber,
  getRiviDidazoID,
  getStorefront,
} from '../stateParameters';
import { trackEvent } from '../trackEvent';
import { Tracking } from '../Tracking';

const { ENGAGEMENT, EVENTS } = Tracking;

/**
 * The first call fixes the texts while the map is being built; the function it returns runs for
 * each action. That function takes only the state, so it suits actions whose payload is not
 * reported.
 */
const createCheckInTracker =
  (label: string, checkInEvent: string) =>
  (state: RootState): void =>
    trackEvent(label, EVENTS.CHECK_IN_EVENT, { storefront: getStorefront(state), checkInEvent });

/**
 * The leg index affects only the route and the flight number; the other fields describe the
 * reservation as a whole.
 */
const describeFlight = (state: RootState, legIndex: number) => ({
  rivididazoIDP: getRiviDidazoID(state),
  PNR: getCurrentPNRCode(state),
  route: getCurrentPNRRoute(state, legIndex),
  flightType: getCurrentPNRFlightType(state),
  flightNumber: getCurrentPNRFlightNumber(state, legIndex),
});

/**
 * A report is either the event data itself, marked by eventLabel, or a wrapper with the data in
 * its payload. The function unwraps until it finds the label, so { payload: { eventLabel } } gives
 * the inner object. A wrapper without a payload gives undefined.
 */
const getScannedVisa = (report: TrackingPayloads['VISA_SCANNING']): object | undefined =>
  'eventLabel' in report ? report : report.payload && getScannedVisa(report.payload);

/**
 * Only the first seat counts. With no seat, no choice or no type, the result is an empty text and
 * not undefined.
 */
const getSeatType = ({ seats }: TrackingPayloads['CORPORATE_PRIORITY']): string => {
  const choice = seats[0]?.seatChoice;
  return choice && 'type' in choice && choice.type ? String(choice.type) : '';
};

const actionsMap = {
  // The storefront comes last, so the one from the state wins over one in the payload.
  CHECKIN_STEP: (state, { payload }) =>
    trackEvent(EVENTS.CHECK_IN_STEP, EVENTS.CHECK_IN_STEP, {
      ...payload,
      storefront: getStorefront(state),
    }),
  // Here the payload comes last, so its own storefront, if it has one, is the one sent.
  MYB_STEP: (state, { payload }) =>
    trackEvent(EVENTS.MYB_STEP, EVENTS.MYB_STEP, {
      storefront: getStorefront(state),
      ...payload,
    }),
  TOUCH_BREADCRUMB: (state, { payload }) =>
    trackEvent(ENGAGEMENT.TOUCH_BREADCRUMB, EVENTS.CLICKED_BREADCRUMB, {
      storefront: getStorefront(state),
      stepSelected: payload,
    }),

  VIEW_TERMS_CONDITIONS: createCheckInTracker(
    ENGAGEMENT.PREVIOUS_PASSENGER,
    'Clicked Terms and Conditions',
  ),
  OUTBOUND_LINKS: createCheckInTracker(
    ENGAGEMENT.TERMS_AND_CONDITION,
    'Clicked Terms and Conditions',
  ),
  UPDATE_TRAVELER_INDEX: createCheckInTracker(
    ENGAGEMENT.PREVIOUS_PASSENGER,
    'Clicked Previous Passenger',
  ),
  ADDED_PAX_INFO: createCheckInTracker(ENGAGEMENT.ADDED_PAX_INFO, 'Added Pax Info'),
  SET_SPECIAL_BAGGAGE: createCheckInTracker(
    ENGAGEMENT.SET_SPECIAL_BAGGAGE,
    'Clicked Special Baggage',
  ),
  CHECKED_SAME_BAGGAGE_SELECTIONS: createCheckInTracker(
    ENGAGEMENT.CHECKED_SAME_BAGGAGE_SELECTIONS,
    'Checked Same Baggage Selections',
  ),

  UPGRADE_BENEFITS: (state, { payload }) =>
    trackEvent(EVENTS.UPGRADE_BENEFITS, EVENTS.UPGRADE_BENEFITS, {
      storefront: getStorefront(state),
      checkinRoute: payload,
    }),
  ADD_MY_INFO: (state, { payload }) =>
    trackEvent(EVENTS.ADD_MY_INFO, EVENTS.ADD_MY_INFO, {
      storefront: getStorefront(state),
      infoRoute: payload,
    }),
  ADDED_FREQUENT_FLYER: (state, { payload }) =>
    trackEvent(EVENTS.ADD_FRQUENT_FLYER, EVENTS.ADD_FRQUENT_FLYER, {
      storefront: getStorefront(state),
      programFF: payload,
    }),
  BOARDING_PASS_DETAIL: (state, { payload }) =>
    trackEvent(EVENTS.BOARDING_PASS_DETAIL, EVENTS.BOARDING_PASS_DETAIL, {
      ...payload,
      storefront: getStorefront(state),
    }),

  CORPORATE_PRIORITY: (state, { payload }) => {
    // An empty company number becomes null as well, so spid is sent as an explicit null and the
    // same value decides between 'Success' and 'Failure'.
    const companyNumber = payload.pnr.clid?.companyNumber || null;
    trackEvent(EVENTS.CORPORATE_PRIORITY, EVENTS.CORPORATE_PRIORITY, {
      PNR: payload.pnr.pnrCode,
      actionType: companyNumber ? 'Success' : 'Failure',
      SeatType: getSeatType(payload),
      spid: companyNumber,
      route: payload.route,
      storefront: getStorefront(state),
    });
  },
  // The flow is sent under the name embudoQV. The selection handler below does no such renaming
  // and passes the payload on with its own names.
  BRANDED_FARES_SEAT_SELECTION_ALERT_IMPRESSION: (state, { payload }) =>
    trackEvent(EVENTS.ALERT_SEAT_SELECTION_IMPRESSION, EVENTS.ALERT_SEAT_SELECTION_IMPRESSION, {
      storefront: getStorefront(state),
      alertType: payload.alertType,
      flightType: payload.flightType,
      embudoQV: payload.flow,
      route: payload.route,
    }),
  BRANDED_FARES_SEAT_SELECTION_ALERT_SELECTION: (state, { payload }) =>
    trackEvent(EVENTS.ALERT_SEAT_SELECTION_CLICK, EVENTS.ALERT_SEAT_SELECTION_CLICK, {
      storefront: getStorefront(state),
      ...payload,
    }),

  // The event name is repeated among the parameters. The actionable and code texts are fixed, so
  // the reasons, the route and the passengers are what vary between reports.
  INELEGIBLE_REASONS: (state, { payload }) =>
    trackEvent(EVENTS.INELEGIBLE_REASONS, EVENTS.INELEGIBLE_REASONS, {
      storefront: getStorefront(state),
      event: EVENTS.INELEGIBLE_REASONS,
      actionable: 'Warning',
      code: 'Ineligible for Check-in',
      errorMsg: payload.inelegibleReasons,
      route: payload.route,
      passengers: payload.passengers,
    }),
  // The reservation code and route come from the payload here, while the passport events read them
  // from the state. A missing rivididazoIDP is sent as null.
  COVID_RESTRICTION_FORM: (state, { payload }) =>
    trackEvent(EVENTS.COVID_RESTRICTION_FORM, EVENTS.COVID_RESTRICTION_FORM, {
      storefront: getStorefront(state),
      ticketNumber: payload.ticketNumber,
      clickType: payload.clickType,
      passengers: payload.passengers,
      passengersSelected: payload.passengersSelected,
      rivididazoIDP: getRiviDidazoID(state) ?? null,
      PNR: payload.PNR,
      route: payload.route,
    }),

  PASSPORT_SCANNING: (state, { payload }) => {
    // The payload may be absent, and destructuring null or undefined would throw, hence the empty
    // object. Each default then applies to a field that is undefined: first passenger, first leg,
    // scan chosen, not yet confirmed.
    const {
      passengerIndex = 0,
      legIndex = 0,
      scanPassportClicked = true,
      scannedPassportWasConfirmed = false,
    } = payload || {};
    // The texts are reported values, so translating them would split the data. A payload with only
    // scanPassportClicked set to false gives 'Ingresar mis datos manualmente' with the step
    // 'Home'.
    trackEvent(EVENTS.PASSPORT_SCANNING, EVENTS.PASSPORT_SCANNING, {
      storefront: getStorefront(state),
      ticketNumber: getCurrentPNRTicketNumber(state, passengerIndex),
      clickSelection: scanPassportClicked ? 'Escanear pasaporte' : 'Ingresar mis datos manualmente',
      passportStep: scannedPassportWasConfirmed ? 'Confirmation-Success' : 'Home',
      ...describeFlight(state, legIndex),
    });
  },
  PASSPORT_SCANNING_ERROR: (state, { payload }) => {
    // Uses the same defaults as the scanning event, so both refer to the same passenger and leg
    // when the payload leaves them out.
    const { passengerIndex = 0, legIndex = 0 } = payload || {};
    trackEvent(EVENTS.PASSPORT_SCANNING_ERROR, EVENTS.PASSPORT_SCANNING_ERROR, {
      storefront: getStorefront(state),
      ticketNumber: getCurrentPNRTicketNumber(state, passengerIndex),
      errorType: 'Pasaporte caducado',
      ...describeFlight(state, legIndex),
    });
  },
  // Spreading undefined adds nothing, so a report without data still sends the event, with empty
  // parameters. Nothing from the state is added.
  VISA_SCANNING: (_state, { payload }) =>
    trackEvent(EVENTS.VISA_SCANNING, EVENTS.VISA_SCANNING, {
      ...getScannedVisa(payload),
    }),
  VISA_SCANNING_ERROR: (_state, { payload }) =>
    trackEvent(EVENTS.VISA_SCANNING_ERROR, EVENTS.VISA_SCANNING_ERROR, {
      ...getScannedVisa(payload),
    }),
} satisfies EventMap;

export default actionsMap;
