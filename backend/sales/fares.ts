import { seededRandom } from '../seededRandom';
import { getAirport, distanceInKm } from '../network/airports';
import { BRIDGE_AIRCRAFT, isBridgeCrossing } from '../network/bridge';
import { DAY } from '../network/clock';
import type { Flight } from '../network/flight';
import { isPartner } from '../network/routes';
import { type Currency, fromPesos, type Price } from './money';
import type { PaxType } from './paxType';
import { getTaxes } from './taxes';

export type FareType =
  | 'COACH_EC'
  | 'COACH_CL'
  | 'COACH_CF'
  | 'COACH_QV'
  | 'COACH_AF'
  | 'FIRST_FL'
  | 'FIRST_FF'
  | 'FIRST_PO'
  | 'FIRST_PF';

interface Fare {
  /** Price over that of the cheapest fare. */
  factor: number;
  /** The family as segments name it. */
  family: 'BASIC' | 'CLASSIC' | 'DAZAVI' | 'ALTIVA';
  bookingClass: string;
  /** The fare and cabin, as the app looks for words in it. */
  name: string;
  checkedBags: number;
  /** The same fare with free changes. */
  flexible?: FareType;
}

export const FARES: Record<FareType, Fare> = {
  COACH_EC: { factor: 1, family: 'BASIC', bookingClass: 'N', name: 'BASIC', checkedBags: 0 },
  COACH_CL: {
    factor: 1.2,
    family: 'CLASSIC',
    bookingClass: 'U',
    name: 'CLASSIC',
    checkedBags: 1,
    flexible: 'COACH_CF',
  },
  COACH_CF: {
    factor: 1.36,
    family: 'CLASSIC',
    bookingClass: 'K',
    name: 'CLASSIC_FLEXIBLE',
    checkedBags: 1,
  },
  COACH_QV: {
    factor: 1.5,
    family: 'DAZAVI',
    bookingClass: 'W',
    name: 'DAZAVI',
    checkedBags: 1,
    flexible: 'COACH_AF',
  },
  COACH_AF: {
    factor: 1.68,
    family: 'DAZAVI',
    bookingClass: 'Y',
    name: 'DAZAVI_FLEXIBLE',
    checkedBags: 1,
  },
  FIRST_FL: {
    factor: 2.7,
    family: 'ALTIVA',
    bookingClass: 'F',
    name: 'ALTIVA',
    checkedBags: 2,
    flexible: 'FIRST_FF',
  },
  FIRST_FF: {
    factor: 3,
    family: 'ALTIVA',
    bookingClass: 'F',
    name: 'ALTIVA_FLEXIBLE',
    checkedBags: 2,
  },
  FIRST_PO: {
    factor: 3.4,
    family: 'ALTIVA',
    bookingClass: 'F',
    name: 'ALTIVA_ONE',
    checkedBags: 2,
    flexible: 'FIRST_PF',
  },
  FIRST_PF: {
    factor: 3.8,
    family: 'ALTIVA',
    bookingClass: 'F',
    name: 'ALTIVA_ONE_FLEXIBLE',
    checkedBags: 2,
  },
};

export const isFareType = (value: unknown): value is FareType =>
  typeof value === 'string' && Object.hasOwn(FARES, value);

/** Fares with free changes. */
export const isFlexible = (fareType: FareType): boolean =>
  Object.values(FARES).some(({ flexible }) => flexible === fareType);

export const isBasic = (fareType: FareType): boolean => FARES[fareType].family === 'BASIC';

export const isPremium = (fareType: FareType): boolean => FARES[fareType].family === 'ALTIVA';

/** A Basic fare has no upgrade for a single flight: the way to the front is a better fare for the leg. */
export const canBeUpgraded = (fareType: FareType): boolean =>
  !isPremium(fareType) && !isBasic(fareType);

export const isAltivaOne = ({ aircraft }: Pick<Flight, 'aircraft'>): boolean =>
  aircraft === '788' || aircraft === '789';
export const isAltivaLight = ({ aircraft }: Pick<Flight, 'aircraft'>): boolean =>
  aircraft === 'JC2';

/** Partners tell nothing of their cabins. */
export const hasPremiumCabin = (flight: Flight): boolean =>
  flight.aircraft !== 'AT7' && flight.aircraft !== BRIDGE_AIRCRAFT && !isPartner(flight);

/**
 * The fares sold on a journey. Those with a better seat need one on each flight: an ATR has neither QV Plus nor a cabin in
 * front, and a partner has cabins of its own. The premium cabin is Altiva One where an aircraft has it.
 */
export function getFareTypes(journey: Flight[]): FareType[] {
  const plain: FareType[] = ['COACH_EC', 'COACH_CL', 'COACH_CF'];
  if (!journey.every((flight) => hasPremiumCabin(flight) || isBridgeCrossing(flight))) return plain;
  const better: FareType[] = [...plain, 'COACH_QV', 'COACH_AF'];
  return journey.some(isAltivaOne)
    ? [...better, 'FIRST_PO', 'FIRST_PF']
    : [...better, 'FIRST_FL', 'FIRST_FF'];
}

const SHARE_OF_FARE: Record<PaxType, number> = { ADULT: 1, CHILD: 0.75, INFANT: 0.1 };

/** The winter break, Easter and the summer cost most; late January and the autumn least. */
const SEASONS: [from: string, to: string, factor: number][] = [
  ['01-01', '01-06', 1.35],
  ['01-12', '03-10', 0.88],
  ['03-20', '04-12', 1.18],
  ['07-01', '08-20', 1.2],
  ['09-01', '11-20', 0.9],
  ['12-15', '12-31', 1.35],
];
const WEEKDAYS = [1.1, 1, 0.94, 0.94, 1, 1.12, 1];

/** Holidays, weekends, full flights and late buyers cost more. */
function demandFor(journey: Flight[], now: number): number {
  const first = journey[0]!;
  const day = first.date.slice(5);
  const season = SEASONS.find(([from, to]) => day >= from && day <= to)?.[2] ?? 1;
  const weekday = WEEKDAYS[new Date(first.date).getUTCDay()]!;
  const hour = 0.92 + seededRandom(`${first.code}demand`) * 0.2;
  const daysAhead = (first.departsAt - now) / DAY;
  return season * weekday * hour * (daysAhead < 3 ? 1.35 : daysAhead < 14 ? 1.15 : 1);
}

export interface FareQuery {
  journey: Flight[];
  fareType: FareType;
  paxType?: PaxType;
  currency: Currency;
  /** The moment at which the price is asked for, to the hour, so that it holds while booking. */
  now: number;
  /** Share of the base fare that a coupon takes off. */
  discount?: number;
}

/** Coupons and what they take off. */
export const COUPONS: Record<string, number> = { NORTE10: 0.1 };

/** The coupon that somebody typed, or none. */
export function parseCoupon(text: string | null): string {
  const coupon = text?.trim().toUpperCase() ?? '';
  return Object.hasOwn(COUPONS, coupon) ? coupon : '';
}

/** What a flight costs without demand: a part for every flight, and one for its length. */
const COST = { start: 420, perKm: 0.95 };

/** The pass over the border bridge is a part of the fare to and from San Diego. */
const BRIDGE_PASS_IN_PESOS = 390;

export function farePrice({
  journey,
  fareType,
  paxType = 'ADULT',
  currency,
  now,
  discount = 0,
}: FareQuery): Price {
  const [from, to] = [journey[0]!.origin, journey.at(-1)!.destination].map(getAirport);
  const lowest = (COST.start + distanceInKm(from!, to!) * COST.perKm) * demandFor(journey, now);
  const bridge = journey.some(isBridgeCrossing) ? BRIDGE_PASS_IN_PESOS : 0;
  const pesos = (lowest * FARES[fareType].factor + bridge) * SHARE_OF_FARE[paxType];
  const base = fromPesos(pesos * (1 - discount), currency);
  return { base, taxes: getTaxes(base, journey, paxType, currency) };
}

/** As many as travel together. */
const MAX_SEATS_SHOWN = 9;

/** The last flight of a busy day keeps seats for those who change planes: from some cities there is no other way. */
export const isNearlyFull = (journey: Flight[]): boolean =>
  journey.every((flight) => flight.isNearlyFull || isBridgeCrossing(flight));

/** What is left on a nearly full flight, in the order in which fares sell out. */
const LAST_SEATS: Record<Fare['family'], number> = { BASIC: 0, CLASSIC: 1, DAZAVI: 1, ALTIVA: 2 };

export const seatsLeft = (journey: Flight[], fareType: FareType): number =>
  isNearlyFull(journey) ? LAST_SEATS[FARES[fareType].family] : MAX_SEATS_SHOWN;
