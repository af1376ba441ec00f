import type { RootState } from '#/store/asyncActions';

import type { EventMap } from '../eventMap';
import { getTripDepartureTime } from '../legParameters';
import { getStorefront } from '../stateParameters';
import { trackEvent } from '../trackEvent';
import { Tracking } from '../Tracking';

const { ENGAGEMENT, EVENTS } = Tracking;

export const MY_TRIPS_CONSTANTS = { MODIFY_RESERVATION_EVENT: 'modifyReservation' } as const;

const trackMyTripsEvent = (
  state: RootState,
  label: string,
  myTripsEvent: string,
  segment?: string,
): void =>
  trackEvent(label, EVENTS.MY_TRIPS_EVENT, {
    storefront: getStorefront(state),
    myTripsEvent,
    ...(segment !== undefined && { myTripsSegmentEvent: segment }),
  });

const toSubscription = ({
  actionType,
  origin,
  destination,
}: {
  actionType: boolean;
  origin?: string;
  destination?: string;
}) => ({
  actionTypeMT: actionType ? 'Subscribe' : 'Unsubscribe',
  route: `${origin}-${destination}`,
});

const actionsMap = {
  TOUCH_EVENT_ADD_TRIP: (state) => {
    trackMyTripsEvent(state, EVENTS.ADD_PNR, 'Add Trip');
    const leg = state.pnr.pnrCollection.getAllLegs()[0];
    if (!leg) return;
    trackEvent(EVENTS.ADD_PNR, EVENTS.ADD_PNR, {
      storefront: getStorefront(state),
      checkinStatus: leg.checkinStatus,
      tripDepartureCity: leg.departureAirportCode,
      tripArriveCity: leg.arrivalAirportCode,
      tripDepartureTime: getTripDepartureTime(leg),
    });
  },
  TOUCH_EVENT_FAQ: (state) => trackMyTripsEvent(state, ENGAGEMENT.ASKED_FOR_HELP, 'Asked for Help'),
  TOUCH_TRIP_EVENT: (state, { payload }) =>
    trackMyTripsEvent(state, EVENTS.MY_TRIPS_EVENT, payload.event, payload.segment),
  TOUCH_EVENT_CHECKIN: (state, { payload }) =>
    trackMyTripsEvent(state, ENGAGEMENT.TOUCH_EVENT_CHECKIN, 'Clicked Check-in', payload),
  TOUCH_EVENT_UPGRADE: (state, { payload }) => {
    trackMyTripsEvent(state, ENGAGEMENT.TOUCH_EVENT_UPGRADE, 'Clicked Upgrade', payload);
    trackEvent(EVENTS.UPGRADE_BENEFITS, EVENTS.UPGRADE_BENEFITS, {
      storefront: getStorefront(state),
    });
  },
  TOUCH_EVENT_MANAGE: (state, { payload }) =>
    trackMyTripsEvent(state, ENGAGEMENT.TOUCH_EVENT_MANAGE, 'Clicked Manage', payload),
  TOUCH_EVENT_DETAILS: (state, { payload }) =>
    trackMyTripsEvent(state, ENGAGEMENT.TOUCH_EVENT_DETAILS, 'Clicked Details', payload),
  TOUCH_EVENT_BAGGAGE: (state, { payload }) =>
    trackMyTripsEvent(state, ENGAGEMENT.TOUCH_EVENT_BAGGAGE, 'Clicked Baggage Button', payload),
  REMOVE_TRIP: (state, { payload }) => {
    const { departureAirportCode, arrivalAirportCode } = payload.getAllLegs()[0]!;
    const segment = `${departureAirportCode} | ${arrivalAirportCode}`;
    trackMyTripsEvent(state, ENGAGEMENT.REMOVE_TRIP, 'Clicked Delete Button', segment);
  },
  PROFILE_TRIPS: (state, { payload }) =>
    trackEvent(EVENTS.MY_TRIPS, EVENTS.MY_TRIPS, {
      storefront: getStorefront(state),
      myTripsType: payload.myTripsType,
      ...(payload.numRes && { numRes: payload.numRes }),
    }),
  MODIFY_RESERVATION: (state) =>
    trackEvent(
      MY_TRIPS_CONSTANTS.MODIFY_RESERVATION_EVENT,
      MY_TRIPS_CONSTANTS.MODIFY_RESERVATION_EVENT,
      { storefront: getStorefront(state) },
    ),
  CORPORATE_PNR_LOOKUP: (state, { payload }) => {
    const companyNumber = payload.corporateRecognitionData?.companyNumber || undefined;
    trackEvent(EVENTS.CORPORATE_PNR_LOOKUP, EVENTS.CORPORATE_PNR_LOOKUP, {
      storefront: getStorefront(state),
      PNR: payload.PNR,
      actionType: companyNumber ? 'Success' : 'Failure',
      spid: companyNumber,
    });
  },

  FLIGHT_STATUS: (state, { payload }) =>
    trackEvent(EVENTS.FLIGHT_STATUS, EVENTS.FLIGHT_STATUS, {
      storefront: getStorefront(state),
      ...payload,
    }),
  PNR_SUBSCRIPTION: (state, { payload }) =>
    trackEvent(EVENTS.MY_TRIPS_TRIP, EVENTS.MY_TRIPS_TRIP, {
      storefront: getStorefront(state),
      ...toSubscription(payload),
      pnr: payload.pnr,
    }),
  FLIGHT_STATUS_SUBSCRIPTION: (state, { payload }) =>
    trackEvent(EVENTS.FLIGHT_STATUS, EVENTS.FLIGHT_STATUS, {
      storefront: getStorefront(state),
      ...toSubscription(payload),
    }),
} satisfies EventMap;

export default actionsMap;
