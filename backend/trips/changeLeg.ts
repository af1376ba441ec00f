import { addPrices, currencyOf, fromPesos, type Price, roundMoney, totalOf } from '../sales/money';
import { liveFlight } from '../network/live';
import { isDomestic } from '../network/market';
import type { Flight } from '../network/flight';
import { farePrice, isBasic, isFlexible } from '../sales/fares';
import { isCheckinOpen } from './legStatus';
import type { Move } from './moveSeats';
import type { TripBook } from './tripBook';
import {
  destinationOf,
  type Extra,
  type Leg,
  legCodeOf,
  originOf,
  paxTypesOf,
  type Trip,
} from './types';

const FEE_IN_PESOS = { home: 950, abroad: 1900 };

/** The basic fare is fixed, and a flight that is open for check-in too. */
export const canChange = ({ status }: Trip, leg: Leg, now: number): boolean =>
  status === 'PAID' &&
  !isBasic(leg.fareType) &&
  leg.flights[0]!.departsAt > now &&
  !isCheckinOpen(leg, now);

/** Whether the airline itself has changed the travellers' plans. */
const isOwed = ({ movedBy, flights }: Leg, now: number): boolean =>
  movedBy !== undefined || flights.some((flight) => liveFlight(flight, now).status === 'CANCELLED');

/**
 * Everyone pays the difference in fare, and a fee where the fare is not flexible; nothing when the airline has
 * cancelled the flight or changed its time.
 */
export function changePrice(
  { travellers, store, createdAt }: Trip,
  leg: Leg,
  flights: Flight[],
  now: number,
): Price {
  if (isOwed(leg, now)) return { base: 0, taxes: {} };
  const currency = currencyOf(store);
  const { fareType } = leg;
  const fareOf =
    (journey: Flight[], moment: number) => (paxType: Parameters<typeof farePrice>[0]['paxType']) =>
      totalOf(farePrice({ journey, fareType, paxType, currency, now: moment }));
  const fee = FEE_IN_PESOS[isDomestic(originOf(leg), destinationOf(leg)) ? 'home' : 'abroad'];
  const paxTypes = travellers.flatMap(paxTypesOf);
  return addPrices(
    paxTypes.map((paxType) => {
      const difference = fareOf(flights, now)(paxType) - fareOf(leg.flights, createdAt)(paxType);
      const ownFee = isFlexible(fareType) || paxType === 'INFANT' ? 0 : fromPesos(fee, currency);
      return { base: roundMoney(Math.max(0, difference) + ownFee), taxes: {} };
    }),
  );
}

/** Extras move to the new flights, and seats and upgrades as planned. */
export function changeLeg(
  trip: Trip,
  leg: Leg,
  flights: Flight[],
  { seats, upgrades }: Move,
  book: Pick<TripBook, 'holdSeat'>,
) {
  const old = { code: leg.code, segments: leg.flights.map(({ code }) => code) };
  const code = legCodeOf(flights);
  const move = (extra: Extra): Extra => ({
    ...extra,
    ...(extra.legCode === old.code && { legCode: code }),
    ...(extra.segmentCode && {
      segmentCode: flights[old.segments.indexOf(extra.segmentCode)]?.code ?? extra.segmentCode,
    }),
  });
  for (const traveller of trip.travellers) {
    traveller.extras = traveller.extras.map(move);
    for (const segment of old.segments) {
      traveller.seats.delete(segment);
      traveller.upgradedSegments.delete(segment);
    }
  }
  for (const { traveller, to, held, code: seat } of seats) {
    const { isPaid, isForPoints } = held;
    book.holdSeat(traveller, to, { code: seat, isPaid, isForPoints });
  }
  for (const { traveller, to } of upgrades) traveller.upgradedSegments.add(to.code);
  leg.flights = flights;
  leg.code = code;
  leg.movedBy = undefined;
}
