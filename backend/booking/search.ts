import { addDays, isDate } from '../network/clock';
import { airports } from '../network/airports';
import { marketOf, regionCodeOf } from '../network/market';
import type { Flight } from '../network/flight';
import {
  type FareType,
  fareTypesOf,
  isBasic,
  isFareType,
  isFlexible,
  readCoupon,
} from '../sales/fares';
import { airportFee } from '../sales/taxes';
import { type DayOfRoute, journeysOnSale } from '../sales/onSale';
import { json, Refusal } from '../server/answers';
import type { Call } from '../server/call';
import { warningsOf } from '../trips/cartRecords';
import { collection } from '../trips/records';
import { legCodeOf } from '../trips/types';
import type { World } from '../world';
import {
  type BookingCart,
  currencyOfBooking,
  ONE_ADULT,
  pricing,
  seatsNeeded,
  travellersOf,
} from './bookingCart';
import { leavesAfter } from './chosenLegs';
import { fareEstimate, segmentCollection } from './fareRecords';

/** The searched day stands in the middle of the dates around it. */
const ALTERNATE_DAYS = [-3, -2, -1, 0, 1, 2, 3];

/** What was chosen for the leg before the one that is being chosen. */
interface WayOut {
  place: number;
  flights: Flight[];
  fareType: FareType;
}

interface Search {
  cart: BookingCart;
  world: World;
  wayOut?: WayOut;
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

/** The flights and the fare that an id names. */
function readFareId(id: string, { timetable }: World): Omit<WayOut, 'place'> | undefined {
  const codes = id.split('.');
  const fareType = codes.pop();
  const flights = codes.map((code) => timetable.byCode(code));
  const isKnown = flights.length > 0 && flights.every((flight) => flight !== undefined);
  return isKnown && isFareType(fareType) ? { flights, fareType } : undefined;
}

interface SearchedLeg extends DayOfRoute {
  /** From 0. */
  place: number;
}

/** What was chosen on the way out counts for the legs after it. */
const wayOutOf = ({ place }: SearchedLeg, { wayOut }: Search) =>
  wayOut && place > wayOut.place ? wayOut : undefined;

function flightsFor(leg: SearchedLeg, search: Search): Flight[][] {
  const { timetable, now } = search.world;
  const before = wayOutOf(leg, search)?.flights;
  const moment = now().getTime();
  return journeysOnSale(timetable, leg, moment).filter((flights) =>
    leavesAfter(before, flights, moment),
  );
}

/** After a basic fare the way back is basic too, after a flexible one it is flexible. */
const goesWith = (fareType: FareType, before: FareType): boolean =>
  (!isBasic(before) || isBasic(fareType)) && (!isFlexible(before) || isFlexible(fareType));

function faresOf(journey: Flight[], leg: SearchedLeg, search: Search) {
  const { cart, world } = search;
  const before = wayOutOf(leg, search)?.fareType;
  const held = cart.legs[leg.place];
  // A seat in front has brought its fare: whoever looks at their flights again can keep it.
  const isHeld = (fareType: FareType) =>
    held?.fareType === fareType && legCodeOf(held.flights) === legCodeOf(journey);
  return fareTypesOf(journey)
    .filter((fareType) => !before || goesWith(fareType, before) || isHeld(fareType))
    .map((fareType) =>
      fareEstimate({
        ...pricing(cart),
        journey,
        fareType,
        insteadOf: before,
        seatsRemaining: world.bookings.stock.seatsFor(seatsNeeded(cart), journey, fareType),
      }),
    );
}

const lowestOf = (fares: ReturnType<typeof faresOf>) =>
  fares
    .filter(({ seatsRemaining }) => seatsRemaining > 0)
    .toSorted((a, b) => a.estimate.currency.total - b.estimate.currency.total)[0];

function legResult(leg: SearchedLeg, search: Search) {
  const journeys = flightsFor(leg, search);
  const offers = journeys.map((journey) => ({
    _meta: { class: 'Leg' },
    segments: segmentCollection(journey, search.world.now().getTime()),
    fares: collection('LegFareEstimate', faresOf(journey, leg, search)),
  }));
  const fee = journeys[0] ? airportFee(journeys[0], currencyOfBooking(search.cart)) : 0;
  const lowest = lowestOf(offers.flatMap(({ fares }) => fares._collection));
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
      const fare = lowestOf(
        flightsFor(day, search).flatMap((journey) => faresOf(journey, day, search)),
      );
      return {
        _meta: { class: 'AlternateDate' },
        cityPairDateCode: `${leg.origin}_${leg.destination}_${day.date}`,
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

/** Another party has chosen nothing yet. */
function setTravellers(cart: BookingCart, travellersCode: string) {
  if (cart.travellersCode === travellersCode) return;
  cart.travellersCode = travellersCode;
  cart.travellers = travellersOf(travellersCode);
  cart.legs = [];
}

const UNKNOWN_COUPON = { code: 'COUPON_UNKNOWN', msg: 'The prices are without this coupon.' };

/** Flights and fares of every leg at once, whichever leg is being chosen. */
export function detailedFares({ query }: Call, world: World) {
  const cityPairDateCode = query.get('cityPairDateCodes') ?? '';
  const legs = readLegs(cityPairDateCode).map((leg, place) => ({ ...leg, place }));
  const cart = world.bookings.cartToChange(query.get('cartId'));
  setTravellers(cart, query.get('travelersCode') ?? ONE_ADULT);
  const typed = query.get('couponCode')?.trim();
  cart.coupon = readCoupon(typed ?? null);
  const place = Number(query.get('leg')) - 2;
  const chosen = place >= 0 && readFareId(query.get('fareId') ?? '', world);
  const search: Search = { cart, world, ...(chosen && { wayOut: { ...chosen, place } }) };
  const results = legs.map((leg) => legResult(leg, search));
  return json(
    collection('DetailedFares', results, {
      _warnings: warningsOf(typed && !cart.coupon ? [UNKNOWN_COUPON] : []),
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
