import {
  getRecordClass,
  isRecord,
  getCollectionItems,
  type JsonRecord,
  toRecord,
  toText,
  without,
} from '../jsonRecords';
import { checkPerson } from '../members/checkPerson';
import { BRIDGE_PASS, completeKit, KIT_OPTIONS } from '../sales/products';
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

/** Parts of the kit with a quantity above 0. */
const chosenOptions = (record: JsonRecord): string[] =>
  (record.options as unknown[])
    .filter(isRecord)
    .filter(({ quantity }) => Number(quantity) > 0)
    .map(({ ancillary }) => toText(toRecord(ancillary).type));

/** The parts of the kit are sold once each, and also stand among the other extras. */
function saveAncillaries(sent: JsonRecord[], traveller: BookingTraveler, cart: BookingCart) {
  const options = sent.filter(isKit).flatMap(chosenOptions);
  const included = getIncludedBridgePasses(cart, traveller).map(({ legCode }) => legCode);
  const wanted = KIT_OPTIONS.filter((option) => options.includes(option));
  traveller.kitOptions = [...completeKit(wanted, isDomesticItinerary(cart))];
  const others = parseAncillaries(
    sent.filter((record) => !isKit(record)),
    cart.legs,
  )
    .filter(({ type }) => !traveller.kitOptions.includes(type))
    .filter(({ type, legCode }) => type !== BRIDGE_PASS || !included.includes(legCode));
  traveller.extras = [...others, ...traveller.kitOptions.map((type) => ({ type, quantity: 1 }))];
}

function saveSeats(
  sent: JsonRecord,
  traveller: BookingTraveler,
  cart: BookingCart,
  world: AirlineState,
) {
  traveller.seats.clear();
  const flights = cart.legs.flatMap((leg) => leg.flights);
  for (const choice of getCollectionItems(sent.segmentChoices)) {
    const flight = flights.find(({ code }) => code === choice.segmentCode);
    const seat = toText(toRecord(choice.seat).code);
    if (!flight || !findSeatSection(flight.aircraft, seat)) continue;
    if (world.trips.seats.isTakenOnSelection(flight, seat)) {
      cart.warnings.push({ code: SEAT_TAKEN, msg: `Seat ${seat} was taken a moment ago.` });
    } else traveller.seats.set(flight.code, seat);
  }
}

function saveTraveler(
  sent: JsonRecord,
  traveller: BookingTraveler,
  cart: BookingCart,
  world: AirlineState,
) {
  checkPerson(sent);
  traveller.fields = without(sent, ...NON_PERSONAL_FIELDS);
  traveller.member = findMember(traveller.fields, world);
  // On a lap there is neither a seat to choose nor anything to buy.
  if (traveller.paxType === 'INFANT') return;
  saveAncillaries(getCollectionItems(sent.ancillaries), traveller, cart);
  saveSeats(sent, traveller, cart, world);
}

/** Takes over a "CartUpdate". What it leaves out stays as it is. */
export function saveBookingCart(cart: BookingCart, body: unknown, world: AirlineState) {
  const sent = toRecord(body);
  if (getRecordClass(sent) !== 'CartUpdate') {
    throw new ApiError(400, '11330202', 'The body is no cart.', 'FIX');
  }
  cart.warnings = [];
  if (sent.fareChoices) {
    selectLegs(getCollectionItems(sent.fareChoices), cart, world);
    for (const traveller of cart.travellers) {
      traveller.extras = traveller.extras.filter((extra) => isForLegs(cart.legs, extra));
    }
  }
  cart.isFareLocked = sent.isFareLockOfferSelected === true && fareLockPrice(cart) !== undefined;
  cart.fingerprintSessionId = sent.fingerprintSessionId ?? null;
  cart.isUpsellAnswered ||= getCollectionItems(sent.upsellEvents).some(({ event }) =>
    Boolean(event),
  );
  for (const record of getCollectionItems(sent.travelerInfo)) {
    const traveller = cart.travellers.find(({ id }) => id === toText(record.id));
    if (!traveller) throw new ApiError(400, '11330203', 'The cart has no such traveler.', 'FIX');
    saveTraveler(record, traveller, cart, world);
  }
  renumberBags(cart);
  waiveIncludedAncillaries(cart);
}
