import ages from '../../app/static/seeds/ages.json';
import { classOf, itemsOf, type JsonRecord, recordOf, textOf } from '../jsonRecords';
import { checkPerson } from '../members/checkPerson';
import type { Member } from '../members/types';
import { yearsBetween } from '../network/clock';
import type { Flight } from '../network/flight';
import { hasOwnPremiumCabin } from '../sales/fares';
import { BRIDGE_PASS, codeOnSale, PRODUCTS } from '../sales/products';
import { findSeat } from '../seats/cabins';
import { Refusal } from '../server/answers';
import type { World } from '../world';
import { addMember } from './addMember';
import { payerOf } from './benefits';
import { changeFares, refuseFullCabin } from './betterFares';
import { owedExtrasOf } from './extraRecords';
import {
  choicesOf,
  flightsFor,
  flightsOf,
  isKeptByCompanion,
  type LegCart,
  legsFor,
  listSeats,
  openFlightsOf,
  partyOf,
  seatKey,
  selectedTravellers,
} from './legCart';
import { keepKnownMember } from './frequentFlyer';
import { reviewChoices } from './reviewChoices';
import { findMember } from './travelAs';
import type { TripBook } from './tripBook';
import {
  DETAILS,
  type Details,
  type Extra,
  firstFlightOf,
  isFor,
  isHome,
  type Journey,
  legCodeOf,
  type Traveller,
} from './types';

/** The code of the warning that a chosen seat went to someone else. */
export const SEAT_TAKEN = 'SEAT_CONCURRENCY';

/**
 * What null takes back: papers of which a traveller shows one or the other, and what a fellow traveller gave for
 * everybody.
 */
const TAKEN_BACK: readonly string[] = [
  'destinationAddress',
  'emergencyContact',
  'declinedEmergencyContact',
  'visaInfo',
  'permanentResidentCardInfo',
  'infantPermanentResidentCardInfo',
];

/** Any other field that is null was not filled in, and leaves what is known. */
export function mergeDetails(known: Details, sent: JsonRecord): Details {
  checkPerson(sent);
  const filled = DETAILS.filter(
    (name) => sent[name] !== undefined && (sent[name] !== null || TAKEN_BACK.includes(name)),
  );
  return { ...known, ...Object.fromEntries(filled.map((name) => [name, sent[name]])) };
}

/** Extras that were chosen for these legs and are not paid. Quantities of 0 are left out. */
export function extrasOf(records: JsonRecord[], legs: Journey[]): Extra[] {
  return records.flatMap((record) => extraOf(record, legs) ?? []);
}

const MOST_OF_AN_EXTRA = 10;

function extraOf(record: JsonRecord, legs: Journey[]): Extra | undefined {
  const type = codeOnSale(textOf(recordOf(record.ancillary).type), isHome({ legs }));
  const quantity = Number(record.quantity);
  const isSold = classOf(record) === 'TravelerAncillary' && Object.hasOwn(PRODUCTS, type);
  // The leg of the flight or leg that it names, or else the first one.
  const leg = legs.find((one) => isFor([one], { legCode: record.segmentCode || record.legCode }));
  if (!isSold || !(quantity > 0) || !leg || !isFor(legs, record)) return undefined;
  if (!Number.isInteger(quantity)) {
    throw new Refusal(400, 'QUANTITY_INVALID', 'Extras are sold whole.', 'FIX');
  }
  const { scope } = PRODUCTS[type]!;
  const legCode = (record.legCode || scope === 'leg') && legCodeOf(leg.flights);
  const segmentCode =
    textOf(record.segmentCode) || (scope === 'segment' && firstFlightOf(leg).code);
  return {
    type,
    quantity: Math.min(quantity, MOST_OF_AN_EXTRA),
    ...(legCode && { legCode }),
    ...(segmentCode && { segmentCode }),
  };
}

/** Whether nobody can use an extra there, or not any more. The bridge is crossed after landing too. */
function isOfNoUse(cart: LegCart, { type, legCode, segmentCode }: Extra): boolean {
  if (type === BRIDGE_PASS) return false;
  return segmentCode
    ? !flightsFor(cart, type).some(({ code }) => code === segmentCode)
    : !legsFor(cart, type).some(({ code }) => legCode === undefined || code === legCode);
}

/** Whether something was chosen for a flight whose doors have closed since. */
export function hasMissedFlight(cart: LegCart): boolean {
  const open = openFlightsOf(cart).map(({ code }) => code);
  return selectedTravellers(cart).some((traveller) => {
    const { extras, seats, upgradedSegments } = choicesOf(cart, traveller);
    return (
      extras.some((extra) => isOfNoUse(cart, extra)) ||
      [...seats.keys(), ...upgradedSegments].some((code) => !open.includes(code))
    );
  });
}

/** What is for a flight may name its leg or not. */
const isSameThing = (one: Extra, other: Extra): boolean =>
  one.type === other.type &&
  one.segmentCode === other.segmentCode &&
  (one.segmentCode !== undefined || one.legCode === other.legCode);

/** The extras, each with who or what pays for it in place of money. */
function saveExtras(records: JsonRecord[], traveller: Traveller, cart: LegCart) {
  const choices = choicesOf(cart, traveller);
  const owed = owedExtrasOf(cart, traveller);
  choices.extras = [];
  for (const record of records) {
    const extra = extraOf(record, cart.legs);
    // What a held trip was booked with is in its price already.
    if (!extra || isOfNoUse(cart, extra) || owed.some((held) => isSameThing(held, extra))) continue;
    const payer = payerOf(cart, traveller, extra, textOf(record.benefitCodeId));
    const isForPoints =
      Object.keys(payer).length === 0 && recordOf(record.ancillary).redeemedLQ === true;
    const pointsOf = isForPoints ? cart.member?.ffNumber : undefined;
    choices.extras.push({ ...extra, ...payer, pointsOf });
  }
}

/** A quantity of 1 takes an upgrade, 10 gives it back, also beside a 1 for the same segment. */
function upgradesOf(records: JsonRecord[], cart: LegCart): Set<string> {
  const onSale = openFlightsOf(cart)
    .filter(hasOwnPremiumCabin)
    .map(({ code }) => code);
  const upgrades = records.filter(
    (record) =>
      ['CabinUpgradeAncillary', 'UpgradeAncillary'].includes(classOf(record)) &&
      onSale.includes(textOf(record.segmentCode)),
  );
  const withQuantity = (quantity: number) =>
    upgrades
      .filter((record) => record.quantity === quantity)
      .map(({ segmentCode }) => textOf(segmentCode));
  const dropped = withQuantity(10);
  return new Set(withQuantity(1).filter((code) => !dropped.includes(code)));
}

/** In exit rows sit grown-ups who have their hands free. The age of some adults is not known. */
function checkSeatFor(
  { paxType, infant, details }: Traveller,
  { aircraft, departure }: Flight,
  seat: string,
) {
  const section = findSeat(aircraft, seat);
  const birth = textOf(details.dateOfBirth);
  const isGrownUp =
    paxType === 'ADULT' && (!birth || yearsBetween(birth, departure) >= ages.grownUpAge);
  if (!section) {
    throw new Refusal(400, 'SEAT_UNKNOWN', `This aircraft has no seat ${seat}.`, 'FIX');
  }
  if (section.code === 'EXIT_ROW' && (infant || !isGrownUp)) {
    throw new Refusal(400, 'SEAT_NOT_ALLOWED', 'In exit rows sit adults without infants.', 'FIX');
  }
}

interface SaveContext {
  cart: LegCart;
  book: TripBook;
}

const tellLost = (seat: string) => ({
  code: SEAT_TAKEN,
  msg: `Seat ${seat} was taken a moment ago.`,
});

/** Somebody of the same trip has checked in on another phone meanwhile, and sits there. */
function giveBackSeatsOfCompanions(cart: LegCart) {
  for (const traveller of partyOf(cart)) {
    const { seats } = choicesOf(cart, traveller);
    for (const flight of flightsOf(cart)) {
      const seat = seats.get(flight.code)?.code;
      if (!seat || !isKeptByCompanion(cart, flight, seat)) continue;
      seats.delete(flight.code);
      cart.warnings.push(tellLost(seat));
    }
  }
}

function saveSeats(sent: JsonRecord, traveller: Traveller, { cart, book }: SaveContext) {
  const choices = choicesOf(cart, traveller);
  choices.seats.clear();
  for (const record of itemsOf(sent.segmentChoices)) {
    const flight = openFlightsOf(cart).find(({ code }) => code === record.segmentCode);
    const seat = textOf(recordOf(record.seat).code);
    if (!flight || !seat || traveller.seats.get(flight.code)?.code === seat) continue;
    // A phone that has not seen the change of another one still sends the seat of before.
    if (cart.knownSeats.has(seatKey(traveller, flight.code, seat))) continue;
    checkSeatFor(traveller, flight, seat);
    if (book.seats.loseSeat(flight, seat, cart.trip.code)) {
      cart.warnings.push(tellLost(seat));
    } else {
      const paid = cart.trip.travellers
        .map(({ seats }) => seats.get(flight.code))
        .find((held) => held?.isPaid && held.code === seat);
      const isForPoints = !paid && record.redeemedLQ === true;
      const pointsOf = isForPoints ? cart.member?.ffNumber : undefined;
      choices.seats.set(flight.code, { code: seat, pointsOf, paid });
    }
  }
}

const UNKNOWN_MEMBER = { code: 'MEMBER_UNKNOWN', msg: 'The program has no such member.' };

/** Checks what travellers say of themselves. It is kept once nothing of the whole cart is refused. */
function readDetails(
  sent: JsonRecord,
  traveller: Traveller,
  cart: LegCart,
  world: Pick<World, 'members'>,
): () => void {
  const { infant } = traveller;
  const told = mergeDetails(traveller.details, sent);
  const details = keepKnownMember(traveller.details, told);
  if (details !== told) cart.warnings.push(UNKNOWN_MEMBER);
  const ofInfant = mergeDetails(infant?.details ?? {}, recordOf(sent.infant));
  const isNumberNew = details.frequentFlyerNumber !== traveller.details.frequentFlyerNumber;
  return () => {
    traveller.details = details;
    const member = isNumberNew && findMember({ ...traveller, ...details }, world);
    if (member) addMember(cart.trip, traveller, member);
    if (infant) infant.details = ofInfant;
  };
}

function saveChoices(sent: JsonRecord, traveller: Traveller, context: SaveContext) {
  const choices = choicesOf(context.cart, traveller);
  if (typeof sent.isSelectedToCheckin === 'boolean') choices.isSelected = sent.isSelectedToCheckin;
  const records = itemsOf(sent.ancillaries);
  saveExtras(records, traveller, context.cart);
  // A held trip keeps the seats and the cabin that it was booked with.
  if (context.cart.trip.status !== 'PAID') return;
  // Nobody pays twice for the same cabin.
  choices.upgradedSegments = new Set(
    [...upgradesOf(records, context.cart)].filter((code) => !traveller.upgradedSegments.has(code)),
  );
  saveSeats(sent, traveller, context);
}

/**
 * Takes over a "CartPNRUpdate": what travellers filled in, their seats, extras and upgrades. Points of
 * the member, if one is signed in, can pay for seats and extras.
 */
export function saveCart(
  cart: LegCart,
  body: unknown,
  world: Pick<World, 'trips' | 'members'>,
  member?: Member,
) {
  const sent = itemsOf(recordOf(body).travelerInfo);
  if (sent.length === 0) {
    throw new Refusal(400, 'TRAVELLERS_MISSING', 'The cart has no travelers.', 'FIX');
  }
  if (cart.isBeingPaid) {
    throw new Refusal(409, 'CART_BUSY', 'This cart is being paid. Wait a moment.', 'RETRY');
  }
  cart.warnings = [];
  cart.member = member ?? cart.member;
  const keepDetails = sent.map((record) => {
    const traveller = cart.trip.travellers.find(({ id }) => id === String(record.id));
    if (!traveller)
      throw new Refusal(400, 'TRAVELLER_UNKNOWN', 'The cart has no such traveler.', 'FIX');
    saveChoices(record, traveller, { cart, book: world.trips });
    return readDetails(record, traveller, cart, world);
  });
  keepDetails.forEach((keep) => keep());
  giveBackSeatsOfCompanions(cart);
  changeFares(cart);
  reviewChoices(cart);
  refuseFullCabin(cart);
  cart.knownSeats = listSeats(cart.trip);
  cart.order = undefined;
}
