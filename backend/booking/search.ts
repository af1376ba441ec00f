import { addDays, isDate } from '../network/clock';
import { airports } from '../network/airports';
import { getRouteMarket, getRegionCode } from '../network/market';
import type { Flight } from '../network/flight';
import {
  type FareType,
  getFareTypes,
  isBasic,
  isFareType,
  isFlexible,
  parseCoupon,
} from '../sales/fares';
import { airportFee } from '../sales/taxes';
import { type RouteDate, journeysOnSale } from '../sales/onSale';
import { json, ApiError } from '../server/responses';
import type { ApiRequest } from '../server/apiRequest';
import { warningRecords } from '../trips/cartRecords';
import { collection } from '../trips/records';
import type { AirlineState } from '../airlineState';
import {
  type BookingCart,
  getBookingCurrency,
  ONE_ADULT,
  getFareQueryDefaults,
  seatsNeeded,
  createTravelersFromCode,
} from './bookingCart';
import { canConnect, isSameLeg } from './selectedLegs';
import { fareEstimate, segmentCollection } from './fareRecords';

const ALTERNATE_DAYS = [-3, -2, -1, 0, 1, 2, 3];

interface PreviousLeg {
  index: number;
  flights: Flight[];
  fareType: FareType;
}

interface Search {
  cart: BookingCart;
  state: AirlineState;
  previousLeg?: PreviousLeg;
}

/** Parses a text such as MEX_CUN_2026-05-01.CUN_MEX_2026-05-08. */
function parseLegs(text: string): RouteDate[] {
  const legs = text.split('.').map((part) => part.split('_'));
  const isValid = ([origin, destination, date]: string[]) =>
    airports.has(origin ?? '') &&
    airports.has(destination ?? '') &&
    origin !== destination &&
    isDate(date);
  if (!legs.every(isValid)) {
    throw new ApiError(400, '11330101', 'The search names no known airports and dates.', 'FIX');
  }
  return legs.map(([origin, destination, date]) => ({
    origin: origin!,
    destination: destination!,
    date: date!,
  }));
}

function parseFareId(
  id: string,
  { timetable }: AirlineState,
): Omit<PreviousLeg, 'index'> | undefined {
  const codes = id.split('.');
  const fareType = codes.pop();
  const flights = codes.map((code) => timetable.byCode(code));
  const isKnown = flights.length > 0 && flights.every((flight) => flight !== undefined);
  return isKnown && isFareType(fareType) ? { flights, fareType } : undefined;
}

interface SearchedLeg extends RouteDate {
  index: number;
}

const findPreviousLeg = ({ index }: SearchedLeg, { previousLeg }: Search) =>
  previousLeg && index > previousLeg.index ? previousLeg : undefined;

function findJourneys(leg: SearchedLeg, search: Search): Flight[][] {
  const { timetable, now } = search.state;
  const previousFlights = findPreviousLeg(leg, search)?.flights;
  const moment = now().getTime();
  return journeysOnSale(timetable, leg, moment).filter((flights) =>
    canConnect(previousFlights, flights, moment),
  );
}

/**
 * After a Basic fare, only Basic fares are offered for the next leg. After a flexible fare, only
 * flexible ones.
 */
const isFareOfferedAfter = (fareType: FareType, before: FareType): boolean =>
  (!isBasic(before) || isBasic(fareType)) && (!isFlexible(before) || isFlexible(fareType));

function getFareEstimates(journey: Flight[], leg: SearchedLeg, search: Search) {
  const { cart, state } = search;
  const previousLeg = findPreviousLeg(leg, search);
  return getFareTypes(journey)
    .filter(
      (fareType) =>
        !previousLeg ||
        isFareOfferedAfter(fareType, previousLeg.fareType) ||
        // A premium seat may have changed the fare of this leg. The traveler can keep that fare when
        // selecting the same trip again.
        (isSameLeg(cart.legs[previousLeg.index], previousLeg) &&
          isSameLeg(cart.legs[leg.index], { flights: journey, fareType })),
    )
    .map((fareType) =>
      fareEstimate({
        ...getFareQueryDefaults(cart),
        journey,
        fareType,
        insteadOf: previousLeg?.fareType,
        seatsRemaining: state.bookings.fareInventory.getAvailableSeats(
          seatsNeeded(cart),
          journey,
          fareType,
        ),
      }),
    );
}

const findLowestFare = (fares: ReturnType<typeof getFareEstimates>) =>
  fares
    .filter(({ seatsRemaining }) => seatsRemaining > 0)
    .toSorted((a, b) => a.estimate.currency.total - b.estimate.currency.total)[0];

function legResult(leg: SearchedLeg, search: Search) {
  const journeys = findJourneys(leg, search);
  const offers = journeys.map((journey) => ({
    _meta: { class: 'Leg' },
    segments: segmentCollection(journey, search.state.now().getTime()),
    fares: collection('LegFareEstimate', getFareEstimates(journey, leg, search)),
  }));
  const fee = journeys[0] ? airportFee(journeys[0], getBookingCurrency(search.cart)) : 0;
  const lowest = findLowestFare(offers.flatMap(({ fares }) => fares._collection));
  return collection('Leg', offers, {
    enabledTUA: fee > 0,
    priceTaxTUA: { TUA: fee },
    lowestFareId: lowest?.fareId ?? null,
  });
}

const alternateDates = (leg: SearchedLeg, search: Search) =>
  collection(
    'LegAlternateDate',
    ALTERNATE_DAYS.map((days) => {
      const day = { ...leg, date: addDays(leg.date, days) };
      const fare = findLowestFare(
        findJourneys(day, search).flatMap((journey) => getFareEstimates(journey, day, search)),
      );
      return {
        _meta: { class: 'AlternateDate' },
        cityPairDateCode: `${leg.origin}_${leg.destination}_${day.date}`,
        status: fare ? 'AVAILABLE' : 'UNAVAILABLE',
        fare: fare ?? null,
      };
    }),
  );

const searchMarket = ({ origin, destination }: RouteDate): string => {
  const market = getRouteMarket(origin, destination);
  return market === 'CENTROAMERICA_CARIBE' ? 'CENTROAMERICA_MEX' : market;
};

function setTravelers(cart: BookingCart, travelersCode: string) {
  if (cart.travelersCode === travelersCode) return;
  cart.travelersCode = travelersCode;
  cart.travelers = createTravelersFromCode(travelersCode);
  cart.legs = [];
}

const UNKNOWN_COUPON = { code: 'COUPON_UNKNOWN', msg: 'The prices are without this coupon.' };

/** Returns flights and fares for all legs, even if only one of them is being selected. */
export function detailedFares({ query }: ApiRequest, state: AirlineState) {
  const cityPairDateCode = query.get('cityPairDateCodes') ?? '';
  const legs = parseLegs(cityPairDateCode).map((leg, index) => ({ ...leg, index }));
  const cart = state.bookings.getEditableCart(query.get('cartId'));
  setTravelers(cart, query.get('travelersCode') ?? ONE_ADULT);
  const enteredCoupon = query.get('couponCode')?.trim();
  cart.coupon = parseCoupon(enteredCoupon ?? null);
  const index = Number(query.get('leg')) - 2;
  const previousSelection = index >= 0 && parseFareId(query.get('fareId') ?? '', state);
  const search: Search = {
    cart,
    state,
    ...(previousSelection && { previousLeg: { ...previousSelection, index } }),
  };
  const results = legs.map((leg) => legResult(leg, search));
  return json(
    collection('DetailedFares', results, {
      _warnings: warningRecords(enteredCoupon && !cart.coupon ? [UNKNOWN_COUPON] : []),
      cityPairDateCode,
      market: searchMarket(legs[0]!),
      regionCode: getRegionCode(legs[0]!.origin, legs[0]!.destination),
      rateModel: 'BRANDED',
      status: results.every(({ _collection }) => _collection.length > 0)
        ? 'AVAILABLE'
        : 'NO_FLIGHTS',
      isSortingFlight: false,
      requiresUpsellOffers: true,
      alternateDates: collection(
        'TripAlternateDate',
        legs.map((leg) => alternateDates(leg, search)),
      ),
    }),
  );
}
