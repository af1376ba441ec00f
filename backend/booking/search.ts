import { addDays, isDate } from '../network/clock';
import { airports } from '../network/airports';
import { marketOf, regionCodeOf } from '../network/market';
import type { Flight } from '../network/flight';
import { COUPONS, farePrice, type FareType, fareTypesOf, seatsLeft } from '../sales/fares';
import { airportFee } from '../sales/taxes';
import { type Currency, currencyOf, totalOf } from '../sales/money';
import { type DayOfRoute, journeysOnSale } from '../sales/onSale';
import { json, Refusal } from '../server/answers';
import type { Call } from '../server/call';
import { collection } from '../trips/records';
import type { World } from '../world';
import { ONE_ADULT, travellersOf } from './bookingCart';
import { fareEstimate, segmentCollection } from './fareRecords';

/** The searched day stands in the middle of the dates around it. */
const ALTERNATE_DAYS = [-3, -2, -1, 0, 1, 2, 3];

interface Search {
  currency: Currency;
  now: number;
  coupon: string;
  timetable: World['timetable'];
}

/** MEX_CUN_2026-05-01.CUN_MEX_2026-05-08 */
function readLegs(text: string): DayOfRoute[] {
  const legs = text.split('.').map((part) => part.split('_'));
  const isReadable = ([origin, destination, date]: string[]) =>
    airports.has(origin ?? '') &&
    airports.has(destination ?? '') &&
    origin !== destination &&
    isDate(date);
  if (!legs.every(isReadable)) {
    throw new Refusal(400, '11330101', 'The search names no known airports and dates.', 'FIX');
  }
  return legs.map(([origin, destination, date]) => ({
    origin: origin!,
    destination: destination!,
    date: date!,
  }));
}

const flightsOnSale = (leg: DayOfRoute, { timetable, now }: Search) =>
  journeysOnSale(timetable, leg, now);

const faresOf = (journey: Flight[], search: Search) =>
  fareTypesOf(journey).map((fareType) =>
    fareEstimate({ ...search, journey, fareType, discount: COUPONS[search.coupon] }),
  );

function legResult(leg: DayOfRoute, search: Search) {
  const journeys = flightsOnSale(leg, search);
  const offers = journeys.map((journey) => ({
    _meta: { class: 'Leg' },
    segments: segmentCollection(journey),
    fares: collection('LegFareEstimate', faresOf(journey, search)),
  }));
  const fee = journeys[0] ? airportFee(journeys[0], search.currency) : 0;
  const lowest = offers
    .flatMap(({ fares }) => fares._collection)
    .filter(({ seatsRemaining }) => seatsRemaining > 0)
    .toSorted((a, b) => a.estimate.currency.total - b.estimate.currency.total)[0];
  return collection('Leg', offers, {
    enabledTUA: fee > 0,
    priceTaxTUA: { TUA: fee },
    lowestFareId: lowest?.fareId ?? null,
  });
}

const lowestFareType = (journey: Flight[]): FareType =>
  seatsLeft(journey, 'COACH_EC') > 0 ? 'COACH_EC' : 'COACH_CL';

/** The cheapest fare with seats of a day. */
function lowestOfDay(leg: DayOfRoute, search: Search) {
  const discount = COUPONS[search.coupon];
  const [lowest] = flightsOnSale(leg, search)
    .map((journey) => ({ ...search, journey, fareType: lowestFareType(journey), discount }))
    .map((query) => ({ query, total: totalOf(farePrice(query)) }))
    .toSorted((a, b) => a.total - b.total);
  return lowest && fareEstimate(lowest.query);
}

const alternateDates = (leg: DayOfRoute, search: Search) =>
  collection(
    'LegAlternateDate',
    ALTERNATE_DAYS.map((days) => {
      const date = addDays(leg.date, days);
      const fare = lowestOfDay({ ...leg, date }, search);
      return {
        _meta: { class: 'AlternateDate' },
        cityPairDateCode: `${leg.origin}_${leg.destination}_${date}`,
        status: fare ? 'AVAILABLE' : 'UNAVAILABLE',
        fare: fare ?? null,
      };
    }),
  );

/** The search speaks of markets in fewer words than the fares do. */
const searchMarket = ({ origin, destination }: DayOfRoute): string => {
  const market = marketOf(origin, destination);
  return market === 'CENTROAMERICA_CARIBE' ? 'CENTROAMERICA_MEX' : market;
};

/** Flights and fares of every leg at once, whichever leg is being chosen. */
export function detailedFares({ query }: Call, { bookings, timetable }: World) {
  const cityPairDateCode = query.get('cityPairDateCodes') ?? '';
  const legs = readLegs(cityPairDateCode);
  const cart = bookings.cart(query.get('cartId'));
  const travellersCode = query.get('travelersCode') ?? ONE_ADULT;
  if (cart.travellersCode !== travellersCode) {
    cart.travellersCode = travellersCode;
    cart.travellers = travellersOf(travellersCode);
  }
  const coupon = (query.get('couponCode') ?? '').toUpperCase();
  cart.coupon = COUPONS[coupon] ? coupon : '';
  const search: Search = {
    currency: currencyOf(query.get('storeCode')),
    now: cart.createdAt,
    coupon: cart.coupon,
    timetable,
  };
  const results = legs.map((leg) => legResult(leg, search));
  return json(
    collection('DetailedFares', results, {
      cityPairDateCode,
      market: searchMarket(legs[0]!),
      regionCode: regionCodeOf(legs[0]!.origin, legs[0]!.destination),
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
