import { getCollectionItems, type JsonRecord, toRecord, toText } from '../jsonRecords';
import { isBridgeCrossing } from '../network/bridge';
import { getEarliestNextDeparture } from '../network/connections';
import type { Flight } from '../network/flight';
import { type FareType, getFareTypes, isBasic, isFareType, isPremium } from '../sales/fares';
import { isOnSale, journeysOnSale } from '../sales/onSale';
import { ApiError } from '../server/responses';
import { getLegCode } from '../trips/types';
import type { AirlineState } from '../airlineState';
import { type BookingCart, type SelectedLeg, seatsNeeded } from './bookingCart';

export const notOnSaleError = () =>
  new ApiError(400, '11330201', 'The flight or its fare is not on sale.', 'FIX');

function isJourneyOnSale(flights: Flight[], { timetable, now }: AirlineState): boolean {
  const first = flights.find((flight) => !isBridgeCrossing(flight));
  if (!first) return false;
  const { origin } = flights[0]!;
  const { destination } = flights.at(-1)!;
  return journeysOnSale(timetable, { origin, destination, date: first.date }, now().getTime()).some(
    (journey) => getLegCode(journey) === getLegCode(flights),
  );
}

/** Reads only the flights and the fare type. Prices in the request are ignored. */
function parseLeg(choice: JsonRecord, state: AirlineState): SelectedLeg {
  const flights = getCollectionItems(choice.segments)
    .map(({ segmentCode }) => state.timetable.byCode(toText(segmentCode)))
    .filter((flight) => flight !== undefined);
  const { fareType } = toRecord(choice.legFare);
  const isComplete =
    flights.length > 0 && flights.length === getCollectionItems(choice.segments).length;
  if (!isComplete || !isFareType(fareType) || !getFareTypes(flights).includes(fareType)) {
    throw notOnSaleError();
  }
  return { flights, fareType };
}

/**
 * After a Basic fare, the next leg needs a Basic fare, too, or a premium fare that comes with a
 * premium seat.
 */
const isFareAcceptedAfter = (previousFareType: FareType | undefined, fareType: FareType): boolean =>
  !previousFareType || !isBasic(previousFareType) || isBasic(fareType) || isPremium(fareType);

/** The travelers need enough time after landing to check in and board again. */
export const canConnect = (
  previousFlights: Flight[] | undefined,
  flights: Flight[],
  now: number,
): boolean =>
  !previousFlights || flights[0]!.departsAt >= getEarliestNextDeparture(previousFlights, now);

export const isSameLeg = (a: SelectedLeg | undefined, b: SelectedLeg): boolean =>
  a?.fareType === b.fareType && getLegCode(a.flights) === getLegCode(b.flights);

/** A fare that is already in the cart stays available for its travelers. */
function checkOnSale(leg: SelectedLeg, cart: BookingCart, state: AirlineState) {
  const { flights, fareType } = leg;
  if (cart.legs.some((known) => isSameLeg(known, leg))) {
    if (!isOnSale(flights, state.now().getTime())) throw notOnSaleError();
    return;
  }
  if (!isJourneyOnSale(flights, state)) throw notOnSaleError();
  if (!state.bookings.fareInventory.isAvailableOnSelection(seatsNeeded(cart), flights, fareType)) {
    throw new ApiError(409, '11330206', 'This fare was sold out a moment ago.', 'FIX');
  }
}

export function selectLegs(choices: JsonRecord[], cart: BookingCart, state: AirlineState) {
  const legs = choices.map((choice) => parseLeg(choice, state));
  for (const [index, leg] of legs.entries()) {
    const previousLeg = legs[index - 1];
    if (!canConnect(previousLeg?.flights, leg.flights, state.now().getTime()))
      throw notOnSaleError();
    if (!isFareAcceptedAfter(previousLeg?.fareType, leg.fareType)) {
      const msg = 'After a basic fare the way back is basic too.';
      throw new ApiError(409, '11330207', msg, 'FIX');
    }
    checkOnSale(leg, cart, state);
  }
  cart.legs = legs;
}
