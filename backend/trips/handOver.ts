import type { Flight } from '../network/flight';
import { isPremium } from '../sales/fares';
import { totalOf } from '../sales/money';
import { cabinOf, findSeat, rowsOf } from '../seats/cabins';
import { priceOfSeat } from '../seats/seatMap';
import { choicesOf, dropChoices, flightsOf, type LegCart, seatContext } from './legCart';
import type { TripBook } from './tripBook';
import type { Extra, Traveller } from './types';

const isSameExtra = (one: Extra, other: Extra): boolean =>
  one.type === other.type &&
  one.legCode === other.legCode &&
  one.segmentCode === other.segmentCode &&
  one.benefitCodeId === other.benefitCodeId &&
  one.isPaidByCompany === other.isPaidByCompany;

/** Seats, extras and upgrades of the cart become the traveller's own. */
export function handOver(cart: LegCart, traveller: Traveller, book: TripBook) {
  const choices = choicesOf(cart, traveller);
  for (const flight of flightsOf(cart)) {
    const seat = choices.seats.get(flight.code);
    if (!seat) continue;
    const isPaid = totalOf(priceOfSeat(seat.code, seatContext(cart, traveller, flight))) > 0;
    book.holdSeat(traveller, flight, { ...seat, isPaid });
  }
  for (const extra of choices.extras) {
    const held = traveller.extras.find((one) => isSameExtra(one, extra));
    if (held) held.quantity += extra.quantity;
    else traveller.extras.push({ ...extra });
  }
  choices.upgradedSegments.forEach((code) => traveller.upgradedSegments.add(code));
  moveToFront(cart, traveller, book);
  dropChoices(cart, traveller);
}

/** Whoever had a seat further back and has bought the premium cabin gets one there. */
function moveToFront(cart: LegCart, traveller: Traveller, book: TripBook) {
  for (const flight of flightsOf(cart)) {
    const held = traveller.seats.get(flight.code);
    if (!held || !traveller.upgradedSegments.has(flight.code)) continue;
    if (findSeat(flight.aircraft, held.code)?.code === 'FIRST_CLASS') continue;
    assignFreeSeat(cart, traveller, flight, book);
  }
}

/** The first free seat of the cabin that was paid for. */
export function assignFreeSeat(
  cart: LegCart,
  traveller: Traveller,
  flight: Flight,
  book: TripBook,
) {
  const { fareType, isUpgraded } = seatContext(cart, traveller, flight);
  const cabin = isPremium(fareType) || isUpgraded ? 'FIRST_CLASS' : 'COACH';
  const rows = (cabinOf(flight.aircraft) ?? [])
    .filter(({ code }) => code === cabin)
    .flatMap(rowsOf);
  const seat = rows.flatMap(({ seats }) => seats).find((code) => !book.isLost(flight, code));
  if (seat) book.holdSeat(traveller, flight, { code: seat, isPaid: false });
}
