import { chance } from '../chance';
import { airportOf, distanceInKm } from '../network/airports';
import { DAY } from '../network/clock';
import { isDomestic } from '../network/market';
import type { Flight } from '../network/timetable';
import { type Currency, fromPesos, type Price, roundPrice, VALUE_ADDED_TAX } from './money';

export type PaxType = 'ADULT' | 'CHILD' | 'INFANT';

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
  name: string;
  checkedBags: number;
  /** The same fare with free changes. */
  flexible?: FareType;
}

export const FARES: Record<FareType, Fare> = {
  COACH_EC: { factor: 1, family: 'BASIC', bookingClass: 'N', name: 'Basic', checkedBags: 0 },
  COACH_CL: {
    factor: 1.2,
    family: 'CLASSIC',
    bookingClass: 'U',
    name: 'Classic',
    checkedBags: 1,
    flexible: 'COACH_CF',
  },
  COACH_CF: {
    factor: 1.36,
    family: 'CLASSIC',
    bookingClass: 'K',
    name: 'Classic Flex',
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
    name: 'DAZAVI Flex',
    checkedBags: 1,
  },
  FIRST_FL: {
    factor: 2.7,
    family: 'ALTIVA',
    bookingClass: 'F',
    name: 'Altiva',
    checkedBags: 2,
    flexible: 'FIRST_FF',
  },
  FIRST_FF: { factor: 3, family: 'ALTIVA', bookingClass: 'F', name: 'Altiva Flex', checkedBags: 2 },
  FIRST_PO: {
    factor: 3.4,
    family: 'ALTIVA',
    bookingClass: 'F',
    name: 'Altiva One',
    checkedBags: 2,
    flexible: 'FIRST_PF',
  },
  FIRST_PF: {
    factor: 3.8,
    family: 'ALTIVA',
    bookingClass: 'F',
    name: 'Altiva One Flex',
    checkedBags: 2,
  },
};

export const isFareType = (value: unknown): value is FareType =>
  typeof value === 'string' && Object.hasOwn(FARES, value);

export const isPremium = (fareType: FareType): boolean => FARES[fareType].family === 'ALTIVA';

export const isAltivaOne = ({ aircraft }: Pick<Flight, 'aircraft'>): boolean =>
  aircraft === '788' || aircraft === '789';
export const isAltivaLight = ({ aircraft }: Pick<Flight, 'aircraft'>): boolean =>
  aircraft === 'JC2';
export const hasPremiumCabin = ({ aircraft }: Pick<Flight, 'aircraft'>): boolean =>
  aircraft !== 'AT7';

/** The fares sold on a journey. Its premium cabin is Altiva One where an aircraft has it. */
export function fareTypesOf(journey: Flight[]): FareType[] {
  const coach: FareType[] = ['COACH_EC', 'COACH_CL', 'COACH_CF', 'COACH_QV', 'COACH_AF'];
  if (!journey.every(hasPremiumCabin)) return coach;
  return journey.some(isAltivaOne)
    ? [...coach, 'FIRST_PO', 'FIRST_PF']
    : [...coach, 'FIRST_FL', 'FIRST_FF'];
}

const TUA_IN_PESOS = { domestic: 648, international: 1127 };
const OTHER_TAXES_ABROAD = 0.09;
const SHARE_OF_FARE: Record<PaxType, number> = { ADULT: 1, CHILD: 0.75, INFANT: 0.1 };

/** Full flights and late buyers pay more. */
function demandFor(journey: Flight[], now: number): number {
  const first = journey[0]!;
  const season = 0.85 + chance(`${first.date}${first.destination}`) * 0.4;
  const hour = 0.92 + chance(`${first.code}demand`) * 0.2;
  const daysAhead = (first.departsAt - now) / DAY;
  return season * hour * (daysAhead < 3 ? 1.35 : daysAhead < 14 ? 1.15 : 1);
}

const endsOf = (journey: Flight[]): [origin: string, destination: string] => [
  journey[0]!.origin,
  journey.at(-1)!.destination,
];

export function airportFee(journey: Flight[], currency: Currency): number {
  const kind = isDomestic(...endsOf(journey)) ? 'domestic' : 'international';
  return fromPesos(TUA_IN_PESOS[kind], currency);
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

export function farePrice({
  journey,
  fareType,
  paxType = 'ADULT',
  currency,
  now,
  discount = 0,
}: FareQuery): Price {
  const ends = endsOf(journey);
  const km = distanceInKm(airportOf(ends[0]), airportOf(ends[1]));
  const lowest = (420 + km * 0.95) * demandFor(journey, now);
  const pesos = 10 * Math.round((lowest * FARES[fareType].factor) / 10);
  const base = fromPesos(pesos * SHARE_OF_FARE[paxType] * (1 - discount), currency);
  const TUA = paxType === 'INFANT' ? 0 : airportFee(journey, currency);
  return isDomestic(...ends)
    ? { base, taxes: { TUA, IVA: roundPrice(base * VALUE_ADDED_TAX, currency) } }
    : { base, taxes: { TUA, XT: roundPrice(base * OTHER_TAXES_ABROAD, currency) } };
}

/** Always at least one seat at the classic fare; the basic one may be sold out. */
export function seatsLeft(journey: Flight[], fareType: FareType): number {
  const seats = Math.floor(chance(`${journey[0]!.code}${FARES[fareType].family}`) * 10);
  return fareType === 'COACH_EC' ? seats : Math.max(seats, 4);
}
