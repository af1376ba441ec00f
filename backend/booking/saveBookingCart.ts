import {
  getRecordClass,
  isRecord,
  getCollectionItems,
  type JsonRecord,
  toRecord,
  toText,
  omit,
} from '../jsonRecords';
import { checkPerson } from '../members/checkPerson';
import { BRIDGE_PASS, completeKit, getKitOptions } from '../sales/products';
import { findSeatSection } from '../seats/cabins';
import { ApiError } from '../server/responses';
import { parseAncillaries, SEAT_TAKEN } from '../trips/saveCart';
import { isForLegs, isDomesticItinerary } from '../trips/types';
import { findMember } from '../trips/membership';
import type { AirlineState } from '../airlineState';
import {
  type BookingCart,
  type BookingTraveler,
  fareLockPrice,
  getIncludedBridgePasses,
} from './bookingCart';
import { selectLegs } from './selectedLegs';
import { renumberBags } from './freeBags';
import { waiveIncludedAncillaries } from './includedAncillaries';

const NON_PERSONAL_FIELDS = [
  'segmentChoices',
  'ancillaries',
  '_meta',
  'id',
  'freeBaggageAllowancePerLegsArray',
];

const isKit = (record: JsonRecord): boolean =>
  Array.isArray(record.options) && record.options.length > 0;

const getSelectedOptions = (record: JsonRecord): string[] =>
  (record.options as unknown[])
    .filter(isRecord)
    .filter(({ quantity }) => Number(quantity) > 0)
    .map(({ ancillary }) => toText(toRecord(ancillary).type));

function saveAncillaries(sent: JsonRecord[], traveler: BookingTraveler, cart: BookingCart) {
  const options = sent.filter(isKit).flatMap(getSelectedOptions);
  const included = getIncludedBridgePasses(cart, traveler).map(({ legCode }) => legCode);
  const isDomestic = isDomesticItinerary(cart);
  const selectedOptions = getKitOptions(isDomestic).filter((option) => options.includes(option));
  traveler.kitOptions = [...completeKit(selectedOptions, isDomestic)];
  const others = parseAncillaries(
    sent.filter((record) => !isKit(record)),
    cart.legs,
  )
    .filter(({ type }) => !traveler.kitOptions.includes(type))
    .filter(({ type, legCode }) => type !== BRIDGE_PASS || !included.includes(legCode));
  traveler.extras = [...others, ...traveler.kitOptions.map((type) => ({ type, quantity: 1 }))];
}

function saveSeats(
  sent: JsonRecord,
  traveler: BookingTraveler,
  cart: BookingCart,
  state: AirlineState,
) {
  traveler.seats.clear();
  const flights = cart.legs.flatMap((leg) => leg.flights);
  for (const choice of getCollectionItems(sent.segmentChoices)) {
    const flight = flights.find(({ code }) => code === choice.segmentCode);
    const seat = toText(toRecord(choice.seat).code);
    if (!flight || !findSeatSection(flight.aircraft, seat)) continue;
    if (state.trips.seats.isTakenOnSelection(flight, seat)) {
      cart.warnings.push({ code: SEAT_TAKEN, msg: `Seat ${seat} was taken a moment ago.` });
    } else traveler.seats.set(flight.code, seat);
  }
}

function saveTraveler(
  sent: JsonRecord,
  traveler: BookingTraveler,
  cart: BookingCart,
  state: AirlineState,
) {
  checkPerson(sent);
  traveler.fields = omit(sent, ...NON_PERSONAL_FIELDS);
  traveler.member = findMember(traveler.fields, state);
  if (traveler.paxType === 'INFANT') return;
  saveAncillaries(getCollectionItems(sent.ancillaries), traveler, cart);
  saveSeats(sent, traveler, cart, state);
}

/** Applies a `CartUpdate`. Fields that it does not contain stay unchanged. */
export function saveBookingCart(cart: BookingCart, body: unknown, state: AirlineState) {
  const sent = toRecord(body);
  if (getRecordClass(sent) !== 'CartUpdate') {
    throw new ApiError(400, '11330202', 'The body is no cart.', 'FIX');
  }
  cart.warnings = [];
  if (sent.fareChoices) {
    selectLegs(getCollectionItems(sent.fareChoices), cart, state);
    for (const traveler of cart.travelers) {
      traveler.extras = traveler.extras.filter((extra) => isForLegs(cart.legs, extra));
    }
  }
  cart.isFareLocked = sent.isFareLockOfferSelected === true && fareLockPrice(cart) !== undefined;
  cart.fingerprintSessionId = sent.fingerprintSessionId ?? null;
  cart.isUpsellAnswered ||= getCollectionItems(sent.upsellEvents).some(({ event }) =>
    Boolean(event),
  );
  for (const record of getCollectionItems(sent.travelerInfo)) {
    const traveler = cart.travelers.find(({ id }) => id === toText(record.id));
    if (!traveler) throw new ApiError(400, '11330203', 'The cart has no such traveler.', 'FIX');
    saveTraveler(record, traveler, cart, state);
  }
  renumberBags(cart);
  waiveIncludedAncillaries(cart);
}
