/*
 * Builds the records of flights and fares for booking responses. fareEstimate prices a fare from a
 * query, while fareChoice describes a leg of a cart, with a total for all travelers and an item
 * for each type of passenger among them. Both use getFareId, so the same flights and fare have the
 * same ID before and after the choice. segmentCollection adds the known delays to the planned
 * flights before it creates their records.
 */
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

/**
 * Applies the delay that is known at that time. The bridge crossing is as late as the flight before
 * it.
 */
function applyExpectedDelay(flight: Flight, previous: Flight | undefined, now: number): Flight {
  // The previous flight must be the planned one, because the delay is measured against its planned
  // departure. With a flight that is already delayed, the difference would be wrong.
  const delayed = previous && isBridgeCrossing(flight) ? previous : flight;
  const delay = liveFlight(delayed, now).departsAt - delayed.departsAt;
  // Departure and arrival move by the same number of milliseconds, so the duration stays: with a
  // delay of 35 minutes, 10:00 – 11:20 becomes 10:35 – 11:55.
  const [departsAt, arrivesAt] = [flight.departsAt + delay, flight.arrivesAt + delay];
  // The local time strings are derived again from the new timestamps, or the two would contradict
  // each other. The copy leaves the planned flight unchanged.
  return {
    ...flight,
    departsAt,
    arrivesAt,
    departure: localDeparture(flight, departsAt),
    arrival: localArrival(flight, arrivesAt),
  };
}

export function segmentCollection(planned: Flight[], now: number) {
  const flights = planned.map((flight, index) =>
    applyExpectedDelay(flight, planned[index - 1], now),
  );
  // Each segment also receives the flight after it, with its delay applied, and the last one
  // receives undefined. A single flight with a stop counts as connecting, too.
  return collection(
    'Segment',
    flights.map((flight, index) => segmentRecord(flight, flights[index + 1])),
    {
      ...journeyFields(flights),
      legType: flights.length > 1 || flights[0]!.stop ? 'CONNECTING' : 'NON-STOP',
      marketType: getRouteMarket(flights[0]!.origin, flights.at(-1)!.destination),
      regionCode: getRegionCode(flights[0]!.origin, flights.at(-1)!.destination),
    },
  );
}

/**
 * Only the flight codes and the fare type enter the ID. That is why fareChoice can pass 0 as the
 * time.
 */
const getFareId = ({ journey, fareType }: FareQuery): string =>
  `${journey.map(({ code }) => code).join('.')}.${fareType}`;

interface EstimateQuery extends FareQuery {
  coupon?: string;
  seatsRemaining: number;
  /** Another fare of the same flights, to which the price difference is calculated. */
  insteadOf?: FareType;
}

/**
 * Returns null if the other fare is not sold for these flights, or if this fare is not more
 * expensive. Totals of 1500 and 1200 give 300, and the other way round null.
 */
function getPriceDifference(insteadOf: FareType | undefined, query: FareQuery): number | null {
  if (!insteadOf || !getFareTypes(query.journey).includes(insteadOf)) return null;
  const other = farePrice({ ...query, fareType: insteadOf });
  const difference = roundMoney(getTotal(farePrice(query)) - getTotal(other));
  return difference > 0 ? difference : null;
}

export function fareEstimate(query: EstimateQuery) {
  const price = farePrice(query);
  const money = moneyRecord(price, query.currency);
  // The same query without its discount gives the original price, which is shown only if there is
  // a discount.
  const undiscountedTotal = getTotal(farePrice({ ...query, discount: 0 }));
  return {
    _meta: { class: 'LegFareEstimate' },
    estimate: {
      _meta: { class: 'FareTotal' },
      currency: money,
      points: money.totalLQPoints,
      originalPrice: query.discount ? undiscountedTotal : null,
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

/**
 * The item holds the price for one passenger, and the fields next to it the totals for all
 * passengers of this type: at 1000 each, two adults have 1000 in the item and 2000 as the total.
 */
function fareItem(cart: BookingCart, leg: SelectedLeg, paxType: PaxType) {
  const quantity = cart.travelers.filter((traveler) => traveler.paxType === paxType).length;
  const price = legFare(cart, leg, paxType);
  const totalPrice: Price = multiplyPrice(price, quantity);
  const { bookingClass } = FARES[leg.fareType];
  const currency = moneyRecord(price, getBookingCurrency(cart));
  // The fare basis consists of the booking class, the last two characters of the fare type and a
  // fixed ending. Each flight of the leg is listed with the same booking class.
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
    totalBaseForPassengersType: totalPrice.base,
    totalFeesForPassengersType: {},
    totalFlightAndFeesForPassengersType: totalPrice.base,
    totalTaxDetailsForPassengersType: totalPrice.taxes,
    totalTaxForPassengersType: getTaxTotal(totalPrice),
    totalForPassengersType: getTotal(totalPrice),
  };
}

/**
 * The order of the items in a fare choice follows this list, not the order of the travelers.
 */
const PAX_TYPES: PaxType[] = ['ADULT', 'CHILD', 'INFANT'];

export function fareChoice(cart: BookingCart, leg: SelectedLeg) {
  const currency = getBookingCurrency(cart);
  const paxTypes = PAX_TYPES.filter((paxType) =>
    cart.travelers.some((traveler) => traveler.paxType === paxType),
  );
  // Adds one price per traveler, not per type: two adults and a child make three prices.
  const price = addPrices(cart.travelers.map(({ paxType }) => legFare(cart, leg, paxType)));
  const money = moneyRecord(price, currency);
  // Delays are shown as they were known at the time in pricedAt, not at the time of the request.
  // An empty coupon is reported as null.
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
        paxTypes.map((paxType) => fareItem(cart, leg, paxType)),
      ),
    },
  };
}
