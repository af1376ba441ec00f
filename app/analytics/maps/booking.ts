/*
 * Reports flight searches, fare choices, purchases and reservation lookups. Most handlers read the
 * state and send one event at once. A purchase instead runs in the background: trackBooking sends
 * the flights through trackLegs, waits, and then sends the extras. Because of these pauses it
 * keeps using the state it was given, and a failure along the way goes to recordNonFatalError.
 */
import { recordNonFatalError } from '#/config/recordNonFatalError';
import { FARE_RANKS } from '#/models/booking/fareTypes';
import { readPaymentMethod } from '#/models/booking/paymentSummary';
import type { BookingPurchase } from '#/models/booking/PurchaseOrderTransformer';
import { TripTypes } from '#/models/booking/tripTypes';
import { BOOKING_EVENT } from '#/models/cart/markets';
import { FrequentFlyerProgramCodes } from '#/models/forms/frequentFlyerPrograms';
import { getLegTimeTrackingPlan } from '#/models/trips/checkinTiming';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import { LEG_CHECKIN_STATUS } from '#/models/trips/legCheckinStatus';
import { getHoursToDeparture } from '#/models/trips/legMoments';
import { lookupTypes } from '#/services/lookupTypes';
import type { RootState } from '#/store/asyncActions';

import { AnalyticsPuchaseModel, type TrackedPurchase } from '../AnalyticsPuchaseModel';
import { readPurchasedCart } from '../purchasedCart';
import { createAncilliaries } from '../createAncilliaries';
import type { EventMap } from '../eventMap';
import { getLegRoute, getTripDepartureTime } from '../legParameters';
import { getStorefront } from '../stateParameters';
import { sleep, trackEvent } from '../trackEvent';
import { Tracking } from '../Tracking';
import {
  getDates,
  getFlightType,
  getFlightTypeByIndexLeg,
  getFlightTypeFromSearch,
  getLegFareType,
  getPassengersHash,
  getRecentSearch,
  formatSearchDate,
} from '../tripParameters';

const { EVENTS } = Tracking;

const NOT_AVAILABLE = 'NA';

/** If the events of a purchase arrive all at once, the services count them as one. */
const EVENT_INTERVAL_MS = 2000;

/**
 * Sent once per purchase, from the model of the last leg: the outbound one for a one-way trip, the
 * inbound one for a round trip.
 */
const trackUpsell = ({ upsellTrackData }: AnalyticsPuchaseModel): void =>
  trackEvent(EVENTS.PURCHASE_UPSELL, EVENTS.PURCHASE_UPSELL, upsellTrackData);

/**
 * A one-way trip sends a single PURCHASE_FLIGHT event. A round trip sends PURCHASE_FLIGHT_RT
 * twice, for leg 0 and then leg 1, with the interval between them. The upsell follows the last
 * flight event without a pause.
 */
async function trackLegs({ booking }: RootState, purchase: TrackedPurchase): Promise<void> {
  const outbound = new AnalyticsPuchaseModel(purchase, 0, booking);
  if (purchase.flightType === TripTypes.ONE_WAY) {
    trackEvent(EVENTS.PURCHASE_FLIGHT, EVENTS.PURCHASE_FLIGHT, outbound.trackData);
    trackUpsell(outbound);
    return;
  }
  trackEvent(EVENTS.PURCHASE_FLIGHT, EVENTS.PURCHASE_FLIGHT_RT, outbound.trackData);
  // Without this wait the two flight events would go out together, under the same names.
  await sleep(EVENT_INTERVAL_MS);
  const inbound = new AnalyticsPuchaseModel(purchase, 1, booking);
  trackEvent(EVENTS.PURCHASE_FLIGHT, EVENTS.PURCHASE_FLIGHT_RT, inbound.trackData);
  trackUpsell(inbound);
}

/** This takes some seconds, so it uses the state from when the booking was paid. */
async function trackBooking(state: RootState, paidBooking: BookingPurchase): Promise<void> {
  // The trip type comes from the search in the state, not from the booking. Any result other than
  // one-way or round trip ends here, so neither flights nor extras are reported. The check also
  // narrows the type for the purchase built below.
  const flightType = getFlightTypeFromSearch(state);
  if (flightType !== TripTypes.ONE_WAY && flightType !== TripTypes.ROUND_TRIP) return;
  const purchase = { ...paidBooking, flightType, paymentType: readPaymentMethod(paidBooking) };
  await trackLegs(state, purchase);
  // Separates the extras from the last flight event. Counting the pauses alone, extras leave after
  // 2 seconds for a one-way trip and after 4 for a round trip.
  await sleep(EVENT_INTERVAL_MS);
  // The transaction id is taken from the model of leg 0 for both trip types, so all extras of a
  // purchase get the same id.
  const extras = createAncilliaries({
    travelers: readPurchasedCart(purchase).travelers,
    ancillaries: state.booking.ancillaries,
    transactionId: new AnalyticsPuchaseModel(purchase, 0, state.booking).getTransactionId(),
  });
  // Each extra names its own event. The name is taken out of the row so that it is not sent as a
  // parameter too, and the storefront from the state overrides one in the row.
  for (const { event, ...extra } of extras) {
    trackEvent(event, event, { ...extra, storefront: getStorefront(state) });
  }
}

const { CLOSED_DOMESTIC_WINDOW, CLOSED_INTERNATIONAL_WINDOW } = LEG_CHECKIN_STATUS;
const MANAGE_HOURS = 24;

/**
 * Returns "MYB" while the reservation can only be managed, otherwise the check-in status of the
 * leg.
 */
const getItineraryStatus = (leg: BookedLegUIModel) => {
  const { checkinStatus } = leg;
  // These two closed windows count as "MYB" however far away the departure is.
  if (checkinStatus === CLOSED_DOMESTIC_WINDOW || checkinStatus === CLOSED_INTERNATIONAL_WINDOW) {
    return 'MYB';
  }
  // The prefix covers every ground handling partner without listing them. An absent status stops
  // the check here and is returned unchanged below.
  const isHandledByPartner =
    checkinStatus && checkinStatus.startsWith('CLOSED_GROUND_HANDLING_BY_');
  // The limit is exclusive. With a partner status, a leg 30 hours away gives 'MYB', while one
  // exactly 24 or only 10 hours away gives the status itself.
  return isHandledByPartner && getHoursToDeparture(leg) > MANAGE_HOURS ? 'MYB' : checkinStatus;
};

/**
 * The departure and return fields are filled from the same leg. Only typeRoute tells which
 * direction it is: leg number 1 is 'Departured' and any other number is 'Return'.
 */
const getFoundLegParameters = (leg: BookedLegUIModel) => {
  const route = getLegRoute(leg);
  const time = leg.departureDateTime?.format('MMDDYYYYHHmmss');
  return {
    checkinRoute: route,
    departureRoute: route,
    returnRoute: route,
    typeRoute: leg.legNumber === 1 ? 'Departured' : 'Return',
    departureTime: time,
    returnTime: time,
    itineraryStatus: getItineraryStatus(leg),
  };
};

const actionsMap = {
  SEARCHED_ROUTE: (state, { payload }) =>
    trackEvent(EVENTS.FLIGHT_SEARCH, EVENTS.FLIGHT_SEARCH, {
      flightType: getFlightType(payload.flightType),
      origin: payload.origin.code,
      destiny: payload.destination.code,
      departureDate: formatSearchDate(payload.departing),
      arrivalDate: payload.returning ? formatSearchDate(payload.returning) : NOT_AVAILABLE,
      returnDate: NOT_AVAILABLE,
      typePax: getPassengersHash(payload.passengers),
      fareFamily: payload.fareFamily?.code || NOT_AVAILABLE,
      storefront: getStorefront(state),
    }),
  // The route needs both airport codes; if either is missing, 'NA' is sent instead of half a
  // route.
  EXPLORE_FARES: (state, { payload: { clickAction, origin, destination, flightType } }) =>
    trackEvent(BOOKING_EVENT.EXPLORE_FARES_EVENT, BOOKING_EVENT.EXPLORE_FARES_EVENT, {
      clickAction,
      route:
        origin?.code && destination?.code ? `${origin.code}-${destination.code}` : NOT_AVAILABLE,
      flightType: getFlightType(flightType),
      storefront: getStorefront(state),
    }),
  // Without a recent search the event is still sent, with the search fields undefined. For
  // isUpsell, a family without a rank becomes NaN, and comparisons with NaN are false, so only two
  // ranked families can give true, as when the filter has rank 3 and the search rank 2.
  QUICK_FILTER: (state, { payload }) => {
    const { searchFamily, filterFamily, isScale, isOperated } = payload;
    const search = getRecentSearch(state);
    trackEvent(BOOKING_EVENT.QUICK_FILTER_EVENT, BOOKING_EVENT.QUICK_FILTER_EVENT, {
      storefront: getStorefront(state),
      origin: search?.origin.code,
      destination: search?.destination.code,
      flightDate: formatSearchDate(),
      passengers: search && getPassengersHash(search.passengers),
      flightType: getFlightTypeByIndexLeg(search?.flightType, payload.legToSelect),
      searchFamily,
      filterFamily,
      isScale,
      isOperated,
      isUpsell: (FARE_RANKS[filterFamily] ?? NaN) > (FARE_RANKS[searchFamily] ?? NaN),
    });
  },

  // The promise is not awaited, because handlers return nothing and the pauses would hold up the
  // action. The catch is therefore required: a later failure would otherwise be an unhandled
  // rejection.
  PURCHASE_FLIGHT: (state, { payload }) => {
    trackBooking(state, payload).catch((error) =>
      recordNonFatalError('Analytics entry error', error),
    );
  },
  // The trip type is converted once, and the dates and the fare both depend on that converted
  // value. Without a recent search, the date, route and passengers are undefined but the event is
  // still sent.
  SHARE_ITINERARY: (state, { payload }) => {
    const search = getRecentSearch(state);
    const flightType = getFlightType(getFlightTypeFromSearch(state));
    trackEvent(EVENTS.SHARE_ITINERARY, EVENTS.SHARE_ITINERARY, {
      PNR: payload.pnr ?? NOT_AVAILABLE,
      flightType,
      date: search && getDates(search, flightType),
      route: search && `${search.origin.code}-${search.destination.code}`,
      passengers: search && getPassengersHash(search.passengers),
      bookStatus: payload.status || 'Booking Flow',
      screenName: payload.screenName,
      familyFare: getLegFareType(state, flightType),
      storefront: getStorefront(state),
    });
  },

  // Reports only the first leg of the first reservation. The state is the one from before this
  // action, so the reservation must already be stored when it is dispatched; otherwise nothing is
  // sent.
  RESERVATION_FOUND: (state) => {
    const pnr = state.pnr.pnrCollection.getPNRByIndex(0);
    const leg = pnr?.getAllLegs()[0];
    if (!leg) return;
    trackEvent(EVENTS.RESERVATION, EVENTS.RESERVATION, {
      reservationAction: 'Found',
      searchMethod: 'reservation',
      ...getFoundLegParameters(leg),
      PNR: pnr.pnrCode,
      timeToDeparture: getLegTimeTrackingPlan(leg),
      ffProgram: FrequentFlyerProgramCodes.NORVANE,
      engagementData: {
        storefront: getStorefront(state),
        checkinStatus: String(leg.checkinStatus ?? ''),
        tripDepartureCity: leg.departureAirportCode,
        tripArriveCity: leg.arrivalAirportCode,
        tripDepartureTime: getTripDepartureTime(leg),
      },
    });
  },
  // Any lookup type other than TICKET is reported as 'Frequent Flyer'.
  RETRIEVE_PNR_FAILED: (state, { payload }) =>
    trackEvent(EVENTS.RESERVATION, EVENTS.RESERVATION, {
      storefront: getStorefront(state),
      reservationAction: 'Not Found',
      searchMethod:
        payload.reservationType === lookupTypes.TICKET ? 'reservation' : 'Frequent Flyer',
    }),
} satisfies EventMap;

export default actionsMap;
