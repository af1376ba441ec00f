import { classOf, isRecord, itemsOf, type JsonRecord, recordOf, textOf } from '../jsonRecords';
import { PRODUCTS } from '../sales/products';
import { findSeat } from '../seats/cabins';
import { Refusal } from '../server/answers';
import { choicesOf, flightsOf, type LegCart } from './legCart';
import type { TripBook } from './tripBook';
import { DETAILS, type Details, type Extra, type Traveller } from './types';

/** The code of the warning that a chosen seat went to someone else. */
export const SEAT_TAKEN = 'SEAT_CONCURRENCY';

/** A field that is null was not filled in, and leaves what is known. */
export function mergeDetails(known: Details, sent: JsonRecord): Details {
  const filled = DETAILS.filter((name) => sent[name] !== null && sent[name] !== undefined);
  return { ...known, ...Object.fromEntries(filled.map((name) => [name, sent[name]])) };
}

/** Extras that were chosen and are not paid. Quantities of 0 are left out. */
export function extrasOf(records: JsonRecord[]): Extra[] {
  return records.flatMap((record) => {
    const product = recordOf(record.ancillary);
    const type = textOf(product.type);
    const quantity = Number(record.quantity);
    if (classOf(record) !== 'TravelerAncillary' || !PRODUCTS[type] || !(quantity > 0)) return [];
    return [
      {
        type,
        quantity: Math.min(Math.floor(quantity), 10),
        ...(textOf(record.legCode) && { legCode: textOf(record.legCode) }),
        ...(textOf(record.segmentCode) && { segmentCode: textOf(record.segmentCode) }),
        ...(textOf(record.benefitCodeId) && { benefitCodeId: textOf(record.benefitCodeId) }),
      },
    ];
  });
}

/** A quantity of 1 takes an upgrade, 10 gives it back, also beside a 1 for the same segment. */
function upgradesOf(records: JsonRecord[]): Set<string> {
  const upgrades = records.filter((record) =>
    ['CabinUpgradeAncillary', 'UpgradeAncillary'].includes(classOf(record)),
  );
  const withQuantity = (quantity: number) =>
    upgrades
      .filter((record) => record.quantity === quantity)
      .map(({ segmentCode }) => textOf(segmentCode));
  const dropped = withQuantity(10);
  return new Set(withQuantity(1).filter((code) => !dropped.includes(code)));
}

interface SaveContext {
  cart: LegCart;
  book: TripBook;
}

function saveSeats(sent: JsonRecord, traveller: Traveller, { cart, book }: SaveContext) {
  const choices = choicesOf(cart, traveller);
  choices.seats.clear();
  for (const record of itemsOf(sent.segmentChoices)) {
    const flight = flightsOf(cart).find(({ code }) => code === record.segmentCode);
    const seat = textOf(recordOf(record.seat).code);
    const held = flight && traveller.seats.get(flight.code);
    if (!flight || !seat || held?.code === seat) continue;
    if (!findSeat(flight.aircraft, seat)) {
      throw new Refusal(400, 'SEAT_UNKNOWN', `This aircraft has no seat ${seat}.`, 'FIX');
    }
    if (book.isLost(flight, seat, cart.trip.code)) {
      cart.warnings.push({ code: SEAT_TAKEN, msg: `Seat ${seat} was taken a moment ago.` });
    } else choices.seats.set(flight.code, seat);
  }
}

function saveTraveller(sent: JsonRecord, traveller: Traveller, context: SaveContext) {
  const choices = choicesOf(context.cart, traveller);
  traveller.details = mergeDetails(traveller.details, sent);
  if (traveller.infant && isRecord(sent.infant)) {
    traveller.infant.details = mergeDetails(traveller.infant.details, sent.infant);
  }
  if (typeof sent.isSelectedToCheckin === 'boolean') choices.isSelected = sent.isSelectedToCheckin;
  const records = itemsOf(sent.ancillaries);
  choices.extras = extrasOf(records);
  choices.upgradedSegments = upgradesOf(records);
  saveSeats(sent, traveller, context);
}

/** Takes over a "CartPNRUpdate": what travellers filled in, their seats, extras and upgrades. */
export function saveCart(cart: LegCart, body: unknown, book: TripBook) {
  const sent = itemsOf(recordOf(body).travelerInfo);
  if (sent.length === 0) {
    throw new Refusal(400, 'TRAVELLERS_MISSING', 'The cart has no travellers.', 'FIX');
  }
  cart.warnings = [];
  for (const record of sent) {
    const traveller = cart.trip.travellers.find(({ id }) => id === String(record.id));
    if (!traveller)
      throw new Refusal(400, 'TRAVELLER_UNKNOWN', 'The cart has no such traveller.', 'FIX');
    saveTraveller(record, traveller, { cart, book });
  }
}
