import { type JsonRecord, textOf } from '../jsonRecords';
import { findCompany } from '../members/companies';
import type { Member } from '../members/types';
import type { Flight } from '../network/flight';
import {
  COUPONS,
  farePrice,
  type FareType,
  fareTypesOf,
  isFlexible,
  isPremium,
} from '../sales/fares';
import type { PaxType } from '../sales/paxType';
import {
  addPrices,
  type Currency,
  currencyOf,
  freeOfCharge,
  fromPesos,
  type Price,
  subtractPrice,
} from '../sales/money';
import { BRIDGE_PASS, isWholeKit, kitCode, productPrice } from '../sales/products';
import type { SeatContext } from '../seats/prices';
import { priceOfSeat } from '../seats/seatMap';
import { isCrossing } from '../network/bridge';
import { DAY } from '../network/clock';
import type { CartWarning } from '../trips/legCart';
import { priceOfExtra } from '../trips/cartPrice';
import { tierOf } from '../trips/travelAs';
import { type Extra, isHome, legCodeOf } from '../trips/types';

export interface BookingTraveller {
  id: string;
  paxType: PaxType;
  /** Names, contact and documents as the app sent them. */
  fields: JsonRecord;
  /** Whose number was given with their name. */
  member?: Member;
  /** Seat by segment code. */
  seats: Map<string, string>;
  extras: Extra[];
  /** Parts of the Zonda kit that were chosen. */
  kitOptions: string[];
}

export interface ChosenLeg {
  flights: Flight[];
  fareType: FareType;
}

export interface BookingCart {
  id: string;
  store: string;
  /** Its prices are those of this moment. */
  pricedAt: number;
  /** Whoever goes on with it has as long again. */
  usedAt: number;
  travellersCode: string;
  travellers: BookingTraveller[];
  legs: ChosenLeg[];
  coupon: string;
  isFareLocked: boolean;
  fingerprintSessionId: unknown;
  /** The traveller has answered the offer of more flexible fares. */
  isUpsellAnswered: boolean;
  warnings: CartWarning[];
  /** How many seats are left at a fare. */
  countSeats: (journey: Flight[], fareType: FareType) => number;
  /** The last order. One that is sent again gets the same reservation, and charges nothing again. */
  order?: Promise<Confirmation>;
}

export interface Confirmation {
  pnr: string;
}

const PAX_LETTERS: [letter: string, paxType: PaxType][] = [
  ['A', 'ADULT'],
  ['C', 'CHILD'],
  ['I', 'INFANT'],
];

export const ONE_ADULT = 'A1_C0_I0_PH0_PC0';

/** A2_C1_I0_PH0_PC0 stands for two adults and a child. Each infant needs the lap of an adult. */
export function travellersOf(code: string): BookingTraveller[] {
  const counts = new Map(
    code
      .split('_')
      .map((part) => [part.replace(/\d+$/, ''), Math.min(Number(/\d+$/.exec(part)?.[0] ?? 0), 9)]),
  );
  counts.set('I', Math.min(counts.get('I') ?? 0, counts.get('A') ?? 0));
  const kinds = PAX_LETTERS.flatMap(([letter, paxType]) =>
    Array.from({ length: counts.get(letter) ?? 0 }, () => paxType),
  );
  if (kinds.length === 0) return travellersOf(ONE_ADULT);
  return kinds.map((paxType, index) => ({
    id: String(index + 1),
    paxType,
    fields: {},
    seats: new Map(),
    extras: [],
    kitOptions: [],
  }));
}

/** Infants travel on a lap. */
export const seatsNeeded = ({ travellers }: Pick<BookingCart, 'travellers'>): number =>
  travellers.filter(({ paxType }) => paxType !== 'INFANT').length;

export const currencyOfBooking = ({ store }: BookingCart): Currency => currencyOf(store);

/** What the fares of one booking have in common. */
export const pricing = (cart: BookingCart) => ({
  currency: currencyOfBooking(cart),
  now: cart.pricedAt,
  coupon: cart.coupon,
  discount: COUPONS[cart.coupon],
});

export const legFare = (cart: BookingCart, { flights, fareType }: ChosenLeg, paxType: PaxType) =>
  farePrice({ ...pricing(cart), journey: flights, fareType, paxType });

/** The fare for the cabin in front that a leg can have. Whoever has paid for free changes keeps them there. */
export const premiumFareOf = ({ flights, fareType }: ChosenLeg): FareType | undefined =>
  isPremium(fareType)
    ? undefined
    : fareTypesOf(flights).find(
        (type) => isPremium(type) && isFlexible(type) === isFlexible(fareType),
      );

/** The premium fare of a leg, and what it costs more than the chosen one. */
function legUpgrade(cart: BookingCart, leg: ChosenLeg): SeatContext['legUpgrade'] {
  const fareType = premiumFareOf(leg);
  if (!fareType) return undefined;
  const fare = legFare(cart, { ...leg, fareType }, 'ADULT');
  const price = subtractPrice(fare, legFare(cart, leg, 'ADULT'));
  return { fareType, price, fare, countSeats: () => cart.countSeats(leg.flights, fareType) };
}

/** The company whose people travel. */
export const companyOf = ({ travellers }: BookingCart) =>
  travellers
    .flatMap(({ fields, member }) => [
      textOf(fields.corporateFrequentFlyerNumber),
      member?.corporateNumber ?? '',
    ])
    .map(findCompany)
    .find(Boolean);

/** Without a traveller, what seats cost whom no tier gives them. */
export const seatContext = (
  cart: BookingCart,
  leg: ChosenLeg,
  flight: Flight,
  traveller?: BookingTraveller,
): SeatContext => ({
  flight,
  fareType: leg.fareType,
  currency: currencyOfBooking(cart),
  isUpgraded: false,
  isOfCompany: companyOf(cart) !== undefined,
  tier: traveller?.member && tierOf(traveller.member),
  legUpgrade: legUpgrade(cart, leg),
});

const priceOfSeats = (cart: BookingCart, traveller: BookingTraveller): Price[] =>
  cart.legs.flatMap((leg) =>
    leg.flights.map((flight) => {
      const seat = traveller.seats.get(flight.code);
      return seat ? priceOfSeat(seat, seatContext(cart, leg, flight, traveller)) : freeOfCharge;
    }),
  );

/** The pass over the border bridge comes with the fare to and from San Diego. */
export const includedPasses = ({ legs }: BookingCart, { paxType }: BookingTraveller): Extra[] =>
  legs
    .filter(({ flights }) => paxType !== 'INFANT' && flights.some(isCrossing))
    .map(({ flights }) => ({ type: BRIDGE_PASS, quantity: 1, legCode: legCodeOf(flights) }));

/** The whole kit has a price of its own; its parts also stand among the extras, and count once. */
function priceOfExtras(cart: BookingCart, { extras, kitOptions }: BookingTraveller): Price[] {
  const currency = currencyOfBooking(cart);
  const kit = isWholeKit(kitOptions)
    ? [productPrice(kitCode(isHome(cart)), currency)]
    : kitOptions.map((option) => productPrice(option, currency));
  const others = extras.filter(({ type }) => !kitOptions.includes(type));
  return [...kit, ...others.map((extra) => priceOfExtra(extra, currency))];
}

/** What is chosen beside the fares. */
export const extrasPrice = (cart: BookingCart): Price =>
  addPrices(
    cart.travellers.flatMap((traveller) => [
      ...priceOfSeats(cart, traveller),
      ...priceOfExtras(cart, traveller),
    ]),
  );

export const bookingPrice = (cart: BookingCart): Price =>
  addPrices([
    ...cart.travellers.flatMap(({ paxType }) =>
      cart.legs.map((leg) => legFare(cart, leg, paxType)),
    ),
    extrasPrice(cart),
  ]);

const LOCK_IN_PESOS = { home: 249, abroad: 449 };
const DAYS_BEFORE_A_LOCK = 8;

/** Fares can be held for trips that are more than a week ahead. */
export function fareLockPrice(cart: BookingCart): Price | undefined {
  const first = cart.legs[0]?.flights[0];
  const isFar = first && first.departsAt - cart.pricedAt > DAYS_BEFORE_A_LOCK * DAY;
  if (!isFar) return undefined;
  const pesos = LOCK_IN_PESOS[isHome(cart) ? 'home' : 'abroad'];
  return { base: fromPesos(pesos, currencyOfBooking(cart)), taxes: {} };
}
