import { isBridgeCrossing } from '../network/bridge';
import type { Flight } from '../network/flight';
import { liveFlight, localArrival, localDeparture } from '../network/liveFlight';
import { FARES, farePrice, type FareQuery, type FareType, getFareTypes } from '../sales/fares';
import type { PaxType } from '../sales/paxType';
import {
  addPrices,
  moneyRecord,
  type Price,
  roundMoney,
  getTaxTotal,
  multiplyPrice,
  getTotal,
} from '../sales/money';
import { collection, journeyFields, segmentRecord } from '../trips/records';
import { getLegCode } from '../trips/types';
import { getRouteMarket, getRegionCode } from '../network/market';
import { type BookingCart, type SelectedLeg, getBookingCurrency, legFare } from './bookingCart';

/** A flight at the times that are expected at that moment. The way over the bridge begins as late as the flight before. */
function applyExpectedDelay(flight: Flight, before: Flight | undefined, now: number): Flight {
  const delayed = before && isBridgeCrossing(flight) ? before : flight;
  const delay = liveFlight(delayed, now).departsAt - delayed.departsAt;
  const [departsAt, arrivesAt] = [flight.departsAt + delay, flight.arrivesAt + delay];
  return {
    ...flight,
    departsAt,
    arrivesAt,
    departure: localDeparture(flight, departsAt),
    arrival: localArrival(flight, arrivesAt),
  };
}

/** The flights of a leg as they are sold at that moment: a late one by its new times. */
export function segmentCollection(planned: Flight[], now: number) {
  const flights = planned.map((flight, index) =>
    applyExpectedDelay(flight, planned[index - 1], now),
  );
  return collection(
    'Segment',
    flights.map((flight, index) => segmentRecord(flight, flights[index + 1])),
    {
      ...journeyFields(flights),
      // For whoever searches, a flight with a stop is no direct one.
      legType: flights.length > 1 || flights[0]!.stop ? 'CONNECTING' : 'NON-STOP',
      marketType: getRouteMarket(flights[0]!.origin, flights.at(-1)!.destination),
      regionCode: getRegionCode(flights[0]!.origin, flights.at(-1)!.destination),
    },
  );
}

const getFareId = ({ journey, fareType }: FareQuery): string =>
  `${journey.map(({ code }) => code).join('.')}.${fareType}`;

interface EstimateQuery extends FareQuery {
  coupon?: string;
  seatsRemaining: number;
  /** A fare that the traveller has or could have, to tell what this one costs more. */
  insteadOf?: FareType;
}

/** What a fare costs more than another one of the same flights. */
function getPriceDifference(insteadOf: FareType | undefined, query: FareQuery): number | null {
  if (!insteadOf || !getFareTypes(query.journey).includes(insteadOf)) return null;
  const other = farePrice({ ...query, fareType: insteadOf });
  const difference = roundMoney(getTotal(farePrice(query)) - getTotal(other));
  return difference > 0 ? difference : null;
}

/** The fare of one adult, as a search and an offer show it. */
export function fareEstimate(query: EstimateQuery) {
  const price = farePrice(query);
  const money = moneyRecord(price, query.currency);
  const full = getTotal(farePrice({ ...query, discount: 0 }));
  return {
    _meta: { class: 'LegFareEstimate' },
    estimate: {
      _meta: { class: 'FareTotal' },
      currency: money,
      points: money.totalLQPoints,
      originalPrice: query.discount ? full : null,
      upsellDifference: getPriceDifference(query.insteadOf, query),
    },
    fareId: getFareId(query),
    fareType: query.fareType,
    couponCode: query.discount ? query.coupon : null,
    discounted: Boolean(query.discount),
    saleStatus: null,
    altivaPartiallyUnavailable: false,
    seatsRemaining: query.seatsRemaining,
    segmentCodes: { _collection: query.journey.map(({ code }) => code) },
  };
}

function fareItem(cart: BookingCart, leg: SelectedLeg, paxType: PaxType) {
  const quantity = cart.travellers.filter((traveler) => traveler.paxType === paxType).length;
  const price = legFare(cart, leg, paxType);
  const all: Price = multiplyPrice(price, quantity);
  const { bookingClass } = FARES[leg.fareType];
  const currency = moneyRecord(price, getBookingCurrency(cart));
  return {
    _meta: { class: 'LegFareItem' },
    item: {
      _meta: { class: 'PassengerFare' },
      classOfServices: { _collection: leg.flights.map(() => bookingClass) },
      currency,
      fareBasisCode: `${bookingClass}${leg.fareType.slice(-2)}0QV`,
      internalPaxTypeCode: { ADULT: 'ADT', CHILD: 'CNN', INFANT: 'INF' }[paxType],
      paxType,
      points: currency.totalLQPoints,
    },
    quantity,
    totalBaseForPassengersType: all.base,
    totalFeesForPassengersType: {},
    totalFlightAndFeesForPassengersType: all.base,
    totalTaxDetailsForPassengersType: all.taxes,
    totalTaxForPassengersType: getTaxTotal(all),
    totalForPassengersType: getTotal(all),
  };
}

const PAX_TYPES: PaxType[] = ['ADULT', 'CHILD', 'INFANT'];

/** The chosen fare of a leg, priced for everyone who travels. */
export function fareChoice(cart: BookingCart, leg: SelectedLeg) {
  const currency = getBookingCurrency(cart);
  const travelling = PAX_TYPES.filter((paxType) =>
    cart.travellers.some((traveler) => traveler.paxType === paxType),
  );
  const price = addPrices(cart.travellers.map(({ paxType }) => legFare(cart, leg, paxType)));
  const money = moneyRecord(price, currency);
  return {
    _meta: { class: 'FareChoice' },
    fareAndCabinName: FARES[leg.fareType].name,
    segments: segmentCollection(leg.flights, cart.pricedAt),
    legFare: {
      _meta: { class: 'LegFare' },
      couponCode: cart.coupon || null,
      discounted: Boolean(cart.coupon),
      fareId: getFareId({ journey: leg.flights, fareType: leg.fareType, currency, now: 0 }),
      fareType: leg.fareType,
      legCode: getLegCode(leg.flights),
      seatsRemaining: cart.countSeats(leg.flights, leg.fareType),
      fareTotal: {
        _meta: { class: 'FareTotal' },
        currency: money,
        points: money.totalLQPoints,
        originalPrice: null,
        upsellDifference: null,
      },
      items: collection(
        'LegFareItem',
        travelling.map((paxType) => fareItem(cart, leg, paxType)),
      ),
    },
  };
}
