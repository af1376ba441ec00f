import { itemsOf, type JsonRecord, recordOf, textOf } from '../jsonRecords';
import { isCrossing } from '../network/bridge';
import { readyAfter } from '../network/connections';
import type { Flight } from '../network/flight';
import { type FareType, fareTypesOf, isBasic, isFareType, isPremium } from '../sales/fares';
import { isOnSale, journeysOnSale } from '../sales/onSale';
import { Refusal } from '../server/answers';
import { legCodeOf } from '../trips/types';
import type { World } from '../world';
import { type BookingCart, type ChosenLeg, seatsNeeded } from './bookingCart';

export const notOnSale = () =>
  new Refusal(400, '11330201', 'The flight or its fare is not on sale.', 'FIX');

/** Whether the timetable has these flights as one way to travel, in a search of their day. */
function isJourneyOnSale(flights: Flight[], { timetable, now }: World): boolean {
  const first = flights.find((flight) => !isCrossing(flight));
  if (!first) return false;
  const { origin } = flights[0]!;
  const { destination } = flights.at(-1)!;
  return journeysOnSale(timetable, { origin, destination, date: first.date }, now().getTime()).some(
    (journey) => legCodeOf(journey) === legCodeOf(flights),
  );
}

/** Flights and fare of a leg. Prices that come back are not read: the airline has its own. */
function readLeg(choice: JsonRecord, world: World): ChosenLeg {
  const flights = itemsOf(choice.segments)
    .map(({ segmentCode }) => world.timetable.byCode(textOf(segmentCode)))
    .filter((flight) => flight !== undefined);
  const { fareType } = recordOf(choice.legFare);
  const isWhole = flights.length > 0 && flights.length === itemsOf(choice.segments).length;
  if (!isWhole || !isFareType(fareType) || !fareTypesOf(flights).includes(fareType)) {
    throw notOnSale();
  }
  return { flights, fareType };
}

/** After a basic fare the way back is basic too, unless a seat in front brings its own fare. */
const canFollow = (before: FareType | undefined, fareType: FareType): boolean =>
  !before || !isBasic(before) || isBasic(fareType) || isPremium(fareType);

/** Nobody leaves again before they have landed, and have had the time to check in and board. */
export const leavesAfter = (
  before: Flight[] | undefined,
  flights: Flight[],
  now: number,
): boolean => !before || flights[0]!.departsAt >= readyAfter(before, now);

const isSameLeg = (one: ChosenLeg, other: ChosenLeg): boolean =>
  one.fareType === other.fareType && legCodeOf(one.flights) === legCodeOf(other.flights);

/** What is in the cart already is kept for its travellers. */
function checkOnSale(leg: ChosenLeg, cart: BookingCart, world: World) {
  const { flights, fareType } = leg;
  if (cart.legs.some((known) => isSameLeg(known, leg))) {
    if (!isOnSale(flights, world.now().getTime())) throw notOnSale();
    return;
  }
  if (!isJourneyOnSale(flights, world)) throw notOnSale();
  if (!world.bookings.stock.take(seatsNeeded(cart), flights, fareType)) {
    throw new Refusal(409, '11330206', 'This fare was sold out a moment ago.', 'FIX');
  }
}

export function chooseLegs(choices: JsonRecord[], cart: BookingCart, world: World) {
  const legs = choices.map((choice) => readLeg(choice, world));
  for (const [index, leg] of legs.entries()) {
    const before = legs[index - 1];
    if (!leavesAfter(before?.flights, leg.flights, world.now().getTime())) throw notOnSale();
    if (!canFollow(before?.fareType, leg.fareType)) {
      const msg = 'After a basic fare the way back is basic too.';
      throw new Refusal(409, '11330207', msg, 'FIX');
    }
    checkOnSale(leg, cart, world);
  }
  cart.legs = legs;
}
