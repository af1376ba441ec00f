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
  factor: number;
  family: 'BASIC' | 'CLASSIC' | 'DAZAVI' | 'ALTIVA';
  bookingClass: string;
  /** Value of `fareAndCabinName` in segments. The app searches it for words. */
  name: string;
  checkedBags: number;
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

export const isFlexible = (fareType: FareType): boolean =>
  Object.values(FARES).some(({ flexible }) => flexible === fareType);

export const isBasic = (fareType: FareType): boolean => FARES[fareType].family === 'BASIC';

export const isPremium = (fareType: FareType): boolean => FARES[fareType].family === 'ALTIVA';

/**
 * A Basic fare cannot be upgraded for a single flight. Its traveler gets a premium seat with a
 * better fare for the leg.
 */
export const canBeUpgraded = (fareType: FareType): boolean =>
  !isPremium(fareType) && !isBasic(fareType);

export const isAltivaOne = ({ aircraft }: Pick<Flight, 'aircraft'>): boolean =>
  aircraft === '788' || aircraft === '789';
export const isAltivaLight = ({ aircraft }: Pick<Flight, 'aircraft'>): boolean =>
  aircraft === 'JC2';

export const getPremiumCabinName = (flight: Flight): string => {
  if (isAltivaOne(flight)) return 'Altiva One';
  return isAltivaLight(flight) ? 'Altiva Light' : 'Altiva';
};

/** False for partner airlines, whose cabins are unknown. */
export const hasPremiumCabin = (flight: Flight): boolean =>
  flight.aircraft !== 'AT7' && flight.aircraft !== BRIDGE_AIRCRAFT && !isPartner(flight);

/**
 * Fares with a better seat are on sale only if each flight has such seats. ATRs have none, and
 * those of partner airlines are unknown. The premium fare is Altiva One if one of the aircraft has
 * it.
 */
export function getFareTypes(journey: Flight[]): FareType[] {
  const standardFares: FareType[] = ['COACH_EC', 'COACH_CL', 'COACH_CF'];
  if (!journey.every((flight) => hasPremiumCabin(flight) || isBridgeCrossing(flight)))
    return standardFares;
  const withQvPlus: FareType[] = [...standardFares, 'COACH_QV', 'COACH_AF'];
  return journey.some(isAltivaOne)
    ? [...withQvPlus, 'FIRST_PO', 'FIRST_PF']
    : [...withQvPlus, 'FIRST_FL', 'FIRST_FF'];
}

const SHARE_OF_FARE: Record<PaxType, number> = { ADULT: 1, CHILD: 0.75, INFANT: 0.1 };

const SEASONS: [from: string, to: string, factor: number][] = [
  ['01-01', '01-06', 1.35],
  ['01-12', '03-10', 0.88],
  ['03-20', '04-12', 1.18],
  ['07-01', '08-20', 1.2],
  ['09-01', '11-20', 0.9],
  ['12-15', '12-31', 1.35],
];
const WEEKDAYS = [1.1, 1, 0.94, 0.94, 1, 1.12, 1];

function getDemandFactor(journey: Flight[], now: number): number {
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
  /**
   * Time for which the fare is calculated, in milliseconds. A booking cart keeps it for an hour, so
   * that its prices stay the same.
   */
  now: number;
  discount?: number;
}

export const COUPONS: Record<string, number> = { NORTE10: 0.1 };

export function parseCoupon(text: string | null): string {
  const coupon = text?.trim().toUpperCase() ?? '';
  return Object.hasOwn(COUPONS, coupon) ? coupon : '';
}

const BASE_FARE_IN_PESOS = { start: 420, perKm: 0.95 };

/** Fares to and from San Diego include the pass for the border bridge. */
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
  const lowest =
    (BASE_FARE_IN_PESOS.start + distanceInKm(from!, to!) * BASE_FARE_IN_PESOS.perKm) *
    getDemandFactor(journey, now);
  const bridge = journey.some(isBridgeCrossing) ? BRIDGE_PASS_IN_PESOS : 0;
  const pesos = (lowest * FARES[fareType].factor + bridge) * SHARE_OF_FARE[paxType];
  const base = fromPesos(pesos * (1 - discount), currency);
  return { base, taxes: getTaxes(base, journey, paxType, currency) };
}

/** Largest group that can book together. */
const MAX_SEATS_SHOWN = 9;

/**
 * A connection is nearly full only if all of its flights are: from some cities there is no other
 * connection.
 */
export const isNearlyFull = (journey: Flight[]): boolean =>
  journey.every((flight) => flight.isNearlyFull || isBridgeCrossing(flight));

/** Seats left on a nearly full flight. The cheapest fares sell out first. */
const LAST_SEATS: Record<Fare['family'], number> = { BASIC: 0, CLASSIC: 1, DAZAVI: 1, ALTIVA: 2 };

export const seatsLeft = (journey: Flight[], fareType: FareType): number =>
  isNearlyFull(journey) ? LAST_SEATS[FARES[fareType].family] : MAX_SEATS_SHOWN;
