import {
  classOf,
  isRecord,
  itemsOf,
  type JsonRecord,
  recordOf,
  textOf,
  without,
} from '../jsonRecords';
import { checkPerson } from '../members/checkPerson';
import { BRIDGE_PASS, completeKit, KIT_OPTIONS } from '../sales/products';
import { findSeat } from '../seats/cabins';
import { Refusal } from '../server/answers';
import { extrasOf, SEAT_TAKEN } from '../trips/saveCart';
import { isFor, isHome } from '../trips/types';
import { findMember } from '../trips/travelAs';
import type { World } from '../world';
import {
  type BookingCart,
  type BookingTraveller,
  fareLockPrice,
  includedPasses,
} from './bookingCart';
import { chooseLegs } from './chosenLegs';
import { renumberBags } from './freeBags';
import { waiveIncludedExtras } from './includedExtras';

const PLACES = ['segmentChoices', 'ancillaries', '_meta', 'id', 'freeBaggageAllowancePerLegsArray'];

const isKit = (record: JsonRecord): boolean =>
  Array.isArray(record.options) && record.options.length > 0;

/** Parts of the kit with a quantity above 0. */
const chosenOptions = (record: JsonRecord): string[] =>
  (record.options as unknown[])
    .filter(isRecord)
    .filter(({ quantity }) => Number(quantity) > 0)
    .map(({ ancillary }) => textOf(recordOf(ancillary).type));

/** The parts of the kit are sold once each, and also stand among the other extras. */
function saveExtras(sent: JsonRecord[], traveller: BookingTraveller, cart: BookingCart) {
  const options = sent.filter(isKit).flatMap(chosenOptions);
  const included = includedPasses(cart, traveller).map(({ legCode }) => legCode);
  const wanted = KIT_OPTIONS.filter((option) => options.includes(option));
  traveller.kitOptions = [...completeKit(wanted, isHome(cart))];
  const others = extrasOf(
    sent.filter((record) => !isKit(record)),
    cart.legs,
  )
    .filter(({ type }) => !traveller.kitOptions.includes(type))
    .filter(({ type, legCode }) => type !== BRIDGE_PASS || !included.includes(legCode));
  traveller.extras = [...others, ...traveller.kitOptions.map((type) => ({ type, quantity: 1 }))];
}

function saveSeats(sent: JsonRecord, traveller: BookingTraveller, cart: BookingCart, world: World) {
  traveller.seats.clear();
  const flights = cart.legs.flatMap((leg) => leg.flights);
  for (const choice of itemsOf(sent.segmentChoices)) {
    const flight = flights.find(({ code }) => code === choice.segmentCode);
    const seat = textOf(recordOf(choice.seat).code);
    if (!flight || !findSeat(flight.aircraft, seat)) continue;
    if (world.trips.seats.loseSeat(flight, seat)) {
      cart.warnings.push({ code: SEAT_TAKEN, msg: `Seat ${seat} was taken a moment ago.` });
    } else traveller.seats.set(flight.code, seat);
  }
}

function saveTraveller(
  sent: JsonRecord,
  traveller: BookingTraveller,
  cart: BookingCart,
  world: World,
) {
  checkPerson(sent);
  traveller.fields = without(sent, ...PLACES);
  traveller.member = findMember(traveller.fields, world);
  // On a lap there is neither a seat to choose nor anything to buy.
  if (traveller.paxType === 'INFANT') return;
  saveExtras(itemsOf(sent.ancillaries), traveller, cart);
  saveSeats(sent, traveller, cart, world);
}

/** Takes over a "CartUpdate". What it leaves out stays as it is. */
export function saveBooking(cart: BookingCart, body: unknown, world: World) {
  const sent = recordOf(body);
  if (classOf(sent) !== 'CartUpdate') {
    throw new Refusal(400, '11330202', 'The body is no cart.', 'FIX');
  }
  cart.warnings = [];
  if (sent.fareChoices) {
    chooseLegs(itemsOf(sent.fareChoices), cart, world);
    for (const traveller of cart.travellers) {
      traveller.extras = traveller.extras.filter((extra) => isFor(cart.legs, extra));
    }
  }
  cart.isFareLocked = sent.isFareLockOfferSelected === true && fareLockPrice(cart) !== undefined;
  cart.fingerprintSessionId = sent.fingerprintSessionId ?? null;
  cart.isUpsellAnswered ||= itemsOf(sent.upsellEvents).some(({ event }) => Boolean(event));
  for (const record of itemsOf(sent.travelerInfo)) {
    const traveller = cart.travellers.find(({ id }) => id === textOf(record.id));
    if (!traveller) throw new Refusal(400, '11330203', 'The cart has no such traveler.', 'FIX');
    saveTraveller(record, traveller, cart, world);
  }
  renumberBags(cart);
  waiveIncludedExtras(cart);
}
