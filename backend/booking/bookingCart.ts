import { type JsonRecord, toText } from '../jsonRecords';
import { findCompany } from '../members/companies';
import type { Member } from '../members/types';
import type { Flight } from '../network/flight';
import {
  COUPONS,
  farePrice,
  type FareType,
  getFareTypes,
  isFlexible,
  isPremium,
} from '../sales/fares';
import type { PaxType } from '../sales/paxType';
import {
  addPrices,
  type Currency,
  getCurrency,
  ZERO_PRICE,
  fromPesos,
  type Price,
  subtractPrice,
} from '../sales/money';
import { BRIDGE_PASS, isWholeKit, kitCode, productPrice } from '../sales/products';
import type { SeatContext } from '../seats/prices';
import { getSeatPrice } from '../seats/seatMap';
import { isBridgeCrossing } from '../network/bridge';
import { DAY } from '../network/clock';
import type { CartWarning } from '../trips/tripCart';
import { getAncillaryPrice } from '../trips/cartPrice';
import { getTierCode } from '../trips/membership';
import { type Ancillary, isDomesticItinerary, getLegCode } from '../trips/types';

export interface BookingTraveler {
  id: string;
  paxType: PaxType;
  fields: JsonRecord;
  /** Set if the traveler's member number and name match. */
  member?: Member;
  seats: Map<string, string>;
  extras: Ancillary[];
  kitOptions: string[];
}

export interface SelectedLeg {
  flights: Flight[];
  fareType: FareType;
}

export interface BookingCart {
  id: string;
  store: string;
  pricedAt: number;
  usedAt: number;
  travelersCode: string;
  travelers: BookingTraveler[];
  legs: SelectedLeg[];
  coupon: string;
  isFareLocked: boolean;
  fingerprintSessionId: unknown;
  isUpsellAnswered: boolean;
  warnings: CartWarning[];
  countSeats: (journey: Flight[], fareType: FareType) => number;
  /** The last order. Sending it again returns the same reservation without another charge. */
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

/**
 * Parses a code such as A2_C1_I0_PH0_PC0: two adults and a child. There cannot be more infants than
 * adults, because infants sit on an adult's lap.
 */
export function createTravelersFromCode(code: string): BookingTraveler[] {
  const counts = new Map(
    code
      .split('_')
      .map((part) => [part.replace(/\d+$/, ''), Math.min(Number(/\d+$/.exec(part)?.[0] ?? 0), 9)]),
  );
  counts.set('I', Math.min(counts.get('I') ?? 0, counts.get('A') ?? 0));
  const paxTypes = PAX_LETTERS.flatMap(([letter, paxType]) =>
    Array.from({ length: counts.get(letter) ?? 0 }, () => paxType),
  );
  if (paxTypes.length === 0) return createTravelersFromCode(ONE_ADULT);
  return paxTypes.map((paxType, index) => ({
    id: String(index + 1),
    paxType,
    fields: {},
    seats: new Map(),
    extras: [],
    kitOptions: [],
  }));
}

export const seatsNeeded = ({ travelers }: Pick<BookingCart, 'travelers'>): number =>
  travelers.filter(({ paxType }) => paxType !== 'INFANT').length;

export const getBookingCurrency = ({ store }: BookingCart): Currency => getCurrency(store);

export const getFareQueryDefaults = (cart: BookingCart) => ({
  currency: getBookingCurrency(cart),
  now: cart.pricedAt,
  coupon: cart.coupon,
  discount: COUPONS[cart.coupon],
});

export const legFare = (cart: BookingCart, { flights, fareType }: SelectedLeg, paxType: PaxType) =>
  farePrice({ ...getFareQueryDefaults(cart), journey: flights, fareType, paxType });

export const findPremiumFareType = ({ flights, fareType }: SelectedLeg): FareType | undefined =>
  isPremium(fareType)
    ? undefined
    : getFareTypes(flights).find(
        (type) => isPremium(type) && isFlexible(type) === isFlexible(fareType),
      );

function legUpgrade(cart: BookingCart, leg: SelectedLeg): SeatContext['legUpgrade'] {
  const fareType = findPremiumFareType(leg);
  if (!fareType) return undefined;
  const fare = legFare(cart, { ...leg, fareType }, 'ADULT');
  const price = subtractPrice(fare, legFare(cart, leg, 'ADULT'));
  return { fareType, price, fare, countSeats: () => cart.countSeats(leg.flights, fareType) };
}

export const findCorporateCompany = ({ travelers }: BookingCart) =>
  travelers
    .flatMap(({ fields, member }) => [
      toText(fields.corporateFrequentFlyerNumber),
      member?.corporateNumber ?? '',
    ])
    .map(findCompany)
    .find(Boolean);

/** Without a traveler, the prices include no discounts for a member's tier. */
export const getBookingSeatContext = (
  cart: BookingCart,
  leg: SelectedLeg,
  flight: Flight,
  traveler?: BookingTraveler,
): SeatContext => ({
  flight,
  fareType: leg.fareType,
  currency: getBookingCurrency(cart),
  isUpgraded: false,
  isCorporate: findCorporateCompany(cart) !== undefined,
  tier: traveler?.member && getTierCode(traveler.member),
  legUpgrade: legUpgrade(cart, leg),
});

const getSeatPrices = (cart: BookingCart, traveler: BookingTraveler): Price[] =>
  cart.legs.flatMap((leg) =>
    leg.flights.map((flight) => {
      const seat = traveler.seats.get(flight.code);
      return seat
        ? getSeatPrice(seat, getBookingSeatContext(cart, leg, flight, traveler))
        : ZERO_PRICE;
    }),
  );

/** Fares to and from San Diego include the pass for the border bridge. */
export const getIncludedBridgePasses = (
  { legs }: BookingCart,
  { paxType }: BookingTraveler,
): Ancillary[] =>
  legs
    .filter(({ flights }) => paxType !== 'INFANT' && flights.some(isBridgeCrossing))
    .map(({ flights }) => ({ type: BRIDGE_PASS, quantity: 1, legCode: getLegCode(flights) }));

/**
 * The complete kit has its own price. Parts of the kit are also among the ancillaries, and must not
 * be counted twice.
 */
function getAncillaryPrices(cart: BookingCart, { extras, kitOptions }: BookingTraveler): Price[] {
  const currency = getBookingCurrency(cart);
  const isDomestic = isDomesticItinerary(cart);
  const kit = isWholeKit(kitOptions, isDomestic)
    ? [productPrice(kitCode(isDomestic), currency)]
    : kitOptions.map((option) => productPrice(option, currency));
  const others = extras.filter(({ type }) => !kitOptions.includes(type));
  return [...kit, ...others.map((extra) => getAncillaryPrice(extra, currency))];
}

export const getAncillariesTotal = (cart: BookingCart): Price =>
  addPrices(
    cart.travelers.flatMap((traveler) => [
      ...getSeatPrices(cart, traveler),
      ...getAncillaryPrices(cart, traveler),
    ]),
  );

export const bookingPrice = (cart: BookingCart): Price =>
  addPrices([
    ...cart.travelers.flatMap(({ paxType }) => cart.legs.map((leg) => legFare(cart, leg, paxType))),
    getAncillariesTotal(cart),
  ]);

const FARE_LOCK_FEE_IN_PESOS = { home: 249, abroad: 449 };
const MIN_DAYS_AHEAD_FOR_FARE_LOCK = 8;

/** Fares can be locked for trips that begin more than a week later. */
export function fareLockPrice(cart: BookingCart): Price | undefined {
  const first = cart.legs[0]?.flights[0];
  const isEarlyEnough =
    first && first.departsAt - cart.pricedAt > MIN_DAYS_AHEAD_FOR_FARE_LOCK * DAY;
  if (!isEarlyEnough) return undefined;
  const pesos = FARE_LOCK_FEE_IN_PESOS[isDomesticItinerary(cart) ? 'home' : 'abroad'];
  return { base: fromPesos(pesos, getBookingCurrency(cart)), taxes: {} };
}
