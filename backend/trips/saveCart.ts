import { isDeepStrictEqual } from 'node:util';
import ages from '../../app/static/seeds/ages.json';
import {
  getRecordClass,
  getCollectionItems,
  type JsonRecord,
  toRecord,
  toText,
} from '../jsonRecords';
import { checkPerson } from '../members/checkPerson';
import type { Member } from '../members/types';
import { yearsBetween } from '../network/clock';
import type { Flight } from '../network/flight';
import { hasPremiumCabin } from '../sales/fares';
import { BRIDGE_PASS, codeOnSale, PRODUCTS } from '../sales/products';
import { findSeatSection } from '../seats/cabins';
import { ApiError } from '../server/responses';
import type { AirlineState } from '../airlineState';
import { addMember } from './addMember';
import { getBagPayer } from './benefits';
import { updateCabinUpgrades, assertPremiumSeatsAvailable } from './cabinUpgrades';
import { getUnpaidAncillaries } from './ancillaryRecords';
import {
  getChoices,
  getFlightsForAncillary,
  getCartFlights,
  isCheckedIn,
  isOccupiedByCompanion,
  type TripCart,
  getLegsForAncillary,
  getKnownTraveler,
  getOpenFlights,
  getParticipants,
  getSelectedTravelers,
} from './tripCart';
import { mergeFrequentFlyer } from './mergeFrequentFlyer';
import { reviewChoices } from './reviewChoices';
import { findMember } from './membership';
import type { TripRepository } from './tripRepository';
import {
  DETAILS,
  type Details,
  type Ancillary,
  getFirstFlight,
  isForLegs,
  isDomesticItinerary,
  type LegFlights,
  getLegCode,
  requestedServices,
  type Traveler,
} from './types';

export const SEAT_TAKEN = 'SEAT_CONCURRENCY';

/**
 * Fields that the app clears by sending null: documents of which a traveler has one or the other,
 * and data that one traveler has entered for all.
 */
const CLEARABLE_FIELDS: readonly string[] = [
  'destinationAddress',
  'emergencyContact',
  'declinedEmergencyContact',
  'visaInfo',
  'permanentResidentCardInfo',
  'infantPermanentResidentCardInfo',
];

const isEmptyValue = (value: unknown): boolean =>
  !value || (typeof value === 'object' && Object.keys(value).length === 0);

/** The app sends missing values back as null, false, or a record or list without content. */
const omitEmptyValues = (value: unknown): unknown =>
  JSON.parse(JSON.stringify(value ?? null), (name, entry) =>
    name === '_meta' || isEmptyValue(entry) ? undefined : entry,
  );

const isSameValue = (a: unknown, b: unknown): boolean =>
  isDeepStrictEqual(omitEmptyValues(a), omitEmptyValues(b));

/**
 * Null in other fields means that nothing was entered, so the stored value stays. So does a value
 * that another phone has changed since the app read `known`, unless the app has changed it, too.
 */
export function mergeDetails(stored: Details, sent: JsonRecord, known = stored): Details {
  checkPerson(sent);
  const entered = DETAILS.filter(
    (name) =>
      sent[name] !== undefined &&
      (sent[name] !== null || CLEARABLE_FIELDS.includes(name)) &&
      (isSameValue(stored[name], known[name]) || !isSameValue(sent[name], known[name])),
  );
  return { ...stored, ...Object.fromEntries(entered.map((name) => [name, sent[name]])) };
}

export function parseAncillaries(records: JsonRecord[], legs: LegFlights[]): Ancillary[] {
  return records.flatMap((record) => parseAncillary(record, legs) ?? []);
}

const MAX_ANCILLARY_QUANTITY = 10;

function parseAncillary(record: JsonRecord, legs: LegFlights[]): Ancillary | undefined {
  const type = codeOnSale(toText(toRecord(record.ancillary).type), isDomesticItinerary({ legs }));
  const quantity = Number(record.quantity);
  const isSold = getRecordClass(record) === 'TravelerAncillary' && Object.hasOwn(PRODUCTS, type);
  // The leg that the record refers to, or the first one.
  const leg = legs.find((cartLeg) =>
    isForLegs([cartLeg], { legCode: record.segmentCode || record.legCode }),
  );
  if (!isSold || !(quantity > 0) || !leg || !isForLegs(legs, record)) return undefined;
  if (!Number.isInteger(quantity)) {
    throw new ApiError(400, 'QUANTITY_INVALID', 'Extras are sold whole.', 'FIX');
  }
  const { scope } = PRODUCTS[type]!;
  const legCode = (record.legCode || scope === 'leg') && getLegCode(leg.flights);
  const segmentCode =
    toText(record.segmentCode) || (scope === 'segment' && getFirstFlight(leg).code);
  return {
    type,
    quantity: Math.min(quantity, MAX_ANCILLARY_QUANTITY),
    ...(legCode && { legCode }),
    ...(segmentCode && { segmentCode }),
  };
}

function isUnusable(cart: TripCart, { type, legCode, segmentCode }: Ancillary): boolean {
  if (type === BRIDGE_PASS) return false;
  return segmentCode
    ? !getFlightsForAncillary(cart, type).some(({ code }) => code === segmentCode)
    : !getLegsForAncillary(cart, type).some(
        ({ code }) => legCode === undefined || code === legCode,
      );
}

export function hasChoicesForClosedFlight(cart: TripCart): boolean {
  const open = getOpenFlights(cart).map(({ code }) => code);
  return getSelectedTravelers(cart).some((traveler) => {
    const { extras, seats, upgradedSegments } = getChoices(cart, traveler);
    return (
      extras.some((extra) => isUnusable(cart, extra)) ||
      [...seats.keys(), ...upgradedSegments].some((code) => !open.includes(code))
    );
  });
}

/** If an ancillary has a segment, its leg code is optional. */
const isSameProduct = (a: Ancillary, b: Ancillary): boolean =>
  a.type === b.type &&
  a.segmentCode === b.segmentCode &&
  (a.segmentCode !== undefined || a.legCode === b.legCode);

function saveAncillaries(records: JsonRecord[], traveler: Traveler, cart: TripCart) {
  const choices = getChoices(cart, traveler);
  const unpaid = getUnpaidAncillaries(cart, traveler);
  choices.extras = [];
  for (const record of records) {
    const extra = parseAncillary(record, cart.legs);
    // The price of an unpaid hold already contains the ancillaries that were booked with it.
    if (!extra || isUnusable(cart, extra) || unpaid.some((other) => isSameProduct(other, extra)))
      continue;
    const payer = getBagPayer(cart, traveler, extra, toText(record.benefitCodeId));
    const isForPoints =
      Object.keys(payer).length === 0 && toRecord(record.ancillary).redeemedLQ === true;
    const pointsOf = isForPoints ? cart.member?.ffNumber : undefined;
    choices.extras.push({ ...extra, ...payer, pointsOf });
  }
}

/**
 * Quantity 1 selects an upgrade. Quantity 10 removes it, even if the same segment also has a record
 * with quantity 1.
 */
function getSelectedUpgrades(records: JsonRecord[], cart: TripCart): Set<string> {
  const onSale = getOpenFlights(cart)
    .filter(hasPremiumCabin)
    .map(({ code }) => code);
  const upgrades = records.filter(
    (record) =>
      ['CabinUpgradeAncillary', 'UpgradeAncillary'].includes(getRecordClass(record)) &&
      onSale.includes(toText(record.segmentCode)),
  );
  const withQuantity = (quantity: number) =>
    upgrades
      .filter((record) => record.quantity === quantity)
      .map(({ segmentCode }) => toText(segmentCode));
  const dropped = withQuantity(10);
  return new Set(withQuantity(1).filter((code) => !dropped.includes(code)));
}

/**
 * Only adults without an infant may sit in exit rows. The age of some adults is unknown, and they
 * are accepted.
 */
function checkSeatFor(
  { paxType, infant, details }: Traveler,
  { aircraft, departure }: Flight,
  seat: string,
) {
  const section = findSeatSection(aircraft, seat);
  const birth = toText(details.dateOfBirth);
  const isAdult =
    paxType === 'ADULT' && (!birth || yearsBetween(birth, departure) >= ages.grownUpAge);
  if (!section) {
    throw new ApiError(400, 'SEAT_UNKNOWN', `This aircraft has no seat ${seat}.`, 'FIX');
  }
  if (section.code === 'EXIT_ROW' && (infant || !isAdult)) {
    throw new ApiError(400, 'SEAT_NOT_ALLOWED', 'In exit rows sit adults without infants.', 'FIX');
  }
}

interface SaveContext {
  cart: TripCart;
  tripRepository: TripRepository;
}

const createSeatTakenWarning = (seat: string) => ({
  code: SEAT_TAKEN,
  msg: `Seat ${seat} was taken a moment ago.`,
});

/**
 * Removes selected seats that another traveler of the trip has got in the meantime with another
 * phone.
 */
function dropSeatsOfCompanions(cart: TripCart) {
  for (const traveler of getParticipants(cart)) {
    const { seats } = getChoices(cart, traveler);
    for (const flight of getCartFlights(cart)) {
      const seat = seats.get(flight.code)?.code;
      if (!seat || !isOccupiedByCompanion(cart, flight, seat)) continue;
      seats.delete(flight.code);
      cart.warnings.push(createSeatTakenWarning(seat));
    }
  }
}

function saveSeats(sent: JsonRecord, traveler: Traveler, { cart, tripRepository }: SaveContext) {
  const choices = getChoices(cart, traveler);
  choices.seats.clear();
  for (const record of getCollectionItems(sent.segmentChoices)) {
    const flight = getOpenFlights(cart).find(({ code }) => code === record.segmentCode);
    const seat = toText(toRecord(record.seat).code);
    if (!flight || !seat || traveler.seats.get(flight.code)?.code === seat) continue;
    // An app that does not know about a change from another phone still sends the previous seat.
    if (getKnownTraveler(cart, traveler).seats.get(flight.code)?.code === seat) continue;
    checkSeatFor(traveler, flight, seat);
    if (tripRepository.seats.isTakenOnSelection(flight, seat, cart.trip.code)) {
      cart.warnings.push(createSeatTakenWarning(seat));
    } else {
      const companionSeat = cart.trip.travellers
        .map(({ seats }) => seats.get(flight.code))
        .find((other) => other?.isPaid && other.code === seat);
      const isForPoints = !companionSeat && record.redeemedLQ === true;
      const pointsOf = isForPoints ? cart.member?.ffNumber : undefined;
      choices.seats.set(flight.code, { code: seat, pointsOf, paid: companionSeat });
    }
  }
}

const UNKNOWN_MEMBER = { code: 'MEMBER_UNKNOWN', msg: 'The program has no such member.' };

/**
 * Checks the data that the traveler has entered. Returns a function that stores it, because nothing
 * must be stored if another part of the cart is rejected.
 */
function prepareDetails(
  sent: JsonRecord,
  traveler: Traveler,
  cart: TripCart,
  state: Pick<AirlineState, 'members'>,
): () => void {
  const { infant } = traveler;
  const known = getKnownTraveler(cart, traveler);
  // The app has not read this cart: the last response was lost, or the cart replaces an expired one.
  if (isCheckedIn(cart, known) && sent.checkinStatus === false) return () => {};
  // The app also sends back the services that the airline itself has added.
  const ssrRemarks = sent.ssrRemarks && { ssrCodes: requestedServices({ details: sent }) };
  const sentDetails = mergeDetails(traveler.details, { ...sent, ssrRemarks }, known.details);
  const details = mergeFrequentFlyer(traveler.details, sentDetails);
  if (details !== sentDetails) cart.warnings.push(UNKNOWN_MEMBER);
  const infantDetails = mergeDetails(
    infant?.details ?? {},
    toRecord(sent.infant),
    known.infant?.details,
  );
  const isNumberNew = details.frequentFlyerNumber !== traveler.details.frequentFlyerNumber;
  return () => {
    traveler.details = details;
    const member = isNumberNew && findMember({ ...traveler, ...details }, state);
    if (member) addMember(cart.trip, traveler, member);
    if (infant) infant.details = infantDetails;
  };
}

function saveChoices(sent: JsonRecord, traveler: Traveler, context: SaveContext) {
  const choices = getChoices(context.cart, traveler);
  if (typeof sent.isSelectedToCheckin === 'boolean') choices.isSelected = sent.isSelectedToCheckin;
  const records = getCollectionItems(sent.ancillaries);
  saveAncillaries(records, traveler, context.cart);
  // Seats and cabin of an unpaid hold cannot be changed.
  if (context.cart.trip.status !== 'PAID') return;
  // Travelers must not pay again for upgrades that they already have.
  choices.upgradedSegments = new Set(
    [...getSelectedUpgrades(records, context.cart)].filter(
      (code) => !traveler.upgradedSegments.has(code),
    ),
  );
  saveSeats(sent, traveler, context);
}

/**
 * Applies a `CartPNRUpdate`: the travelers' data, seats, ancillaries and upgrades. If a member is
 * signed in, points can pay for seats and ancillaries.
 */
export function saveCart(
  cart: TripCart,
  body: unknown,
  state: Pick<AirlineState, 'trips' | 'members'>,
  member?: Member,
) {
  const sent = getCollectionItems(toRecord(body).travelerInfo);
  if (sent.length === 0) {
    throw new ApiError(400, 'TRAVELLERS_MISSING', 'The cart has no travelers.', 'FIX');
  }
  if (cart.isBeingPaid) {
    throw new ApiError(409, 'CART_BUSY', 'This cart is being paid. Wait a moment.', 'RETRY');
  }
  cart.warnings = [];
  cart.member = member ?? cart.member;
  const saveDetails = sent.map((record) => {
    const traveler = cart.trip.travellers.find(({ id }) => id === String(record.id));
    if (!traveler)
      throw new ApiError(400, 'TRAVELLER_UNKNOWN', 'The cart has no such traveler.', 'FIX');
    saveChoices(record, traveler, { cart, tripRepository: state.trips });
    return prepareDetails(record, traveler, cart, state);
  });
  saveDetails.forEach((save) => save());
  dropSeatsOfCompanions(cart);
  updateCabinUpgrades(cart);
  reviewChoices(cart);
  assertPremiumSeatsAvailable(cart);
  cart.knownTravelers = structuredClone(cart.trip.travellers);
  cart.order = undefined;
}
