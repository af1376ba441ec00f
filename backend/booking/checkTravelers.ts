/*
 * Validates the travelers of a cart against its flights and throws an ApiError with status 400 for
 * the first rule that is broken. The order of the checks matters: the first one makes sure that
 * legs and readable birth dates exist, and the later ones compute with them. Ages count on the
 * departure date of the first flight, except in exit rows, where the departure of each flight
 * counts.
 */
import ages from '../../app/static/seeds/ages.json';
import { toText } from '../jsonRecords';
import { addDays, getDatePart, isDate, yearsBetween } from '../network/clock';
import type { Flight } from '../network/flight';
import type { PaxType } from '../sales/paxType';
import { findSeatSection } from '../seats/cabins';
import { ApiError } from '../server/responses';
import type { BookingCart, BookingTraveler } from './bookingCart';

const NAMES = ['firstName', 'lastName'];

/** Names need Latin letters, because tickets contain only these. */
const isComplete = ({ fields }: BookingTraveler): boolean =>
  NAMES.every((name) => /\p{Script=Latin}/u.test(toText(fields[name]))) &&
  isDate(toText(fields.dateOfBirth));

/** At this age, travelers pay the fare of the next type of passenger. */
const AGE_LIMITS = { INFANT: ages.childAge, CHILD: ages.adultAge, ADULT: Infinity };

/**
 * Only the upper limit is checked, and it is exclusive: on the birthday that reaches the limit,
 * the type is no longer valid. A young traveler can therefore have a type for older ones, and a
 * birth after the departure fails.
 */
const isAgeValidForPaxType = ({ fields, paxType }: BookingTraveler, date: string): boolean => {
  const birth = toText(fields.dateOfBirth);
  return birth <= date && yearsBetween(birth, date) < AGE_LIMITS[paxType];
};

const sitsAtExit = ({ seats }: BookingTraveler, { code, aircraft }: Flight): boolean =>
  findSeatSection(aircraft, seats.get(code) ?? '')?.code === 'EXIT_ROW';

/**
 * One exit-row seat on any flight of the cart rules an adult out for all legs.
 */
export function getAdultsForLapInfants({ travelers, legs }: BookingCart): BookingTraveler[] {
  const flights = legs.flatMap((leg) => leg.flights);
  return travelers.filter(
    (traveler) =>
      traveler.paxType === 'ADULT' && !flights.some((flight) => sitsAtExit(traveler, flight)),
  );
}

const hasValidExitRowSeating = (cart: BookingCart): boolean => {
  const { travelers, legs } = cart;
  const flights = legs.flatMap((leg) => leg.flights);
  const count = (paxType: PaxType) =>
    travelers.filter((traveler) => traveler.paxType === paxType).length;
  const isChildAtExit = travelers.some((traveler) =>
    flights.some(
      (flight) =>
        sitsAtExit(traveler, flight) &&
        yearsBetween(toText(traveler.fields.dateOfBirth), flight.departure) < ages.grownUpAge,
    ),
  );
  // Each infant needs an adult of its own: with two adults, one of them in an exit row, one infant
  // passes, but two fail.
  return !isChildAtExit && getAdultsForLapInfants(cart).length >= count('INFANT');
};

export function checkTravelers(cart: BookingCart) {
  const { travelers, legs } = cart;
  if (legs.length === 0 || !travelers.every(isComplete)) {
    throw new ApiError(400, '11330205', 'The booking lacks flights or travelers.', 'FIX');
  }
  const date = getDatePart(legs[0]!.flights[0]!.departure);
  if (!travelers.every((traveler) => isAgeValidForPaxType(traveler, date))) {
    throw new ApiError(400, '11330208', 'A traveler is too old for the fare.', 'FIX');
  }
  const births = travelers.map(({ fields }) => toText(fields.dateOfBirth));
  // An empty list of travelers passes the checks above, but fails the next one, because Math.max
  // without arguments is -Infinity.
  const years = births.map((birth) => yearsBetween(birth, date));
  const hasChild = years.some((age) => age < ages.adultAge);
  // Younger travelers need an escort of the airline, which can be booked only by phone.
  if (Math.max(...years) < (hasChild ? ages.grownUpAge : ages.aloneAge)) {
    throw new ApiError(400, 'CHILD_ALONE', 'A child is booked without an adult.', 'FIX');
  }
  // The limit itself is allowed: if infantDays is 7, an infant born on March 1 can fly on March 8,
  // but not on March 7.
  if (births.some((birth) => addDays(birth, ages.infantDays) > date)) {
    throw new ApiError(400, 'INFANT_TOO_YOUNG', 'An infant flies from 7 days of age.', 'FIX');
  }
  if (!hasValidExitRowSeating(cart)) {
    throw new ApiError(400, 'SEAT_NOT_ALLOWED', 'In exit rows sit adults without infants.', 'FIX');
  }
}
