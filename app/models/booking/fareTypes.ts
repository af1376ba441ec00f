import { keyMirror } from '../base/keyMirror';

/**
 * Fare codes of the API. COACH fares are for the main cabin, and FIRST fares for the premium cabin.
 */
export const FARE_TYPES = keyMirror(
  'COACH_EC',
  'COACH_CL',
  'COACH_CF',
  'COACH_QV',
  'COACH_AF',
  'COACH_FL',
  'FIRST_CL',
  'FIRST_FL',
  'FIRST_FF',
  'FIRST_PO',
  'FIRST_PF',
);
export type FareType = keyof typeof FARE_TYPES;

/** Keys are of type string, because the server may send an unknown fare code. */
export type ByFareType<Value> = Readonly<Record<string, Value | undefined>>;

/** A better fare has a higher rank. */
export const faresMap: ByFareType<number> = {
  COACH_EC: 1,
  COACH_CL: 2,
  COACH_CF: 2,
  COACH_QV: 3,
  COACH_AF: 3,
  COACH_FL: 4,
  FIRST_CL: 5,
  FIRST_FL: 6,
  FIRST_FF: 6,
};

/** NA means that the user searches without a preferred fare. */
export const FARE_RANKS: ByFareType<number> = { NA: 0, ...faresMap };

export const FARE_FAMILIES = keyMirror(
  'BASIC',
  'CLASSIC',
  'QV_PLUS',
  'FLEXIBLE',
  'CONFORT',
  'ALTIVA',
  'ALTIVA_ONE',
);
export type FareFamily = keyof typeof FARE_FAMILIES;

/** The standard fare of each family comes first. */
export const faresTypesByFamilyMap: Readonly<Record<string, readonly FareType[] | undefined>> = {
  BASIC: ['COACH_EC'],
  CLASSIC: ['COACH_CL', 'COACH_CF'],
  QV_PLUS: ['COACH_QV', 'COACH_AF'],
  FLEXIBLE: ['COACH_FL'],
  CONFORT: ['FIRST_CL'],
  ALTIVA: ['FIRST_FL', 'FIRST_FF'],
};

export const getFirstFareForFamily = (family: string): FareType | null =>
  faresTypesByFamilyMap[family]?.[0] ?? null;

const BOOKED_FARE_FAMILIES: ByFareType<string> = {
  COACH_BA: 'BASIC',
  COACH_EC: 'BASIC',
  COACH_CF: 'CLASSIC',
  COACH_CL: 'CLASSIC',
  COACH_QV: 'DAZAVI',
  COACH_AF: 'DAZAVI',
  FIRST_FL: 'ALTIVA',
  FIRST_FF: 'ALTIVA',
  FIRST_PO: 'ALTIVA',
  FIRST_PF: 'ALTIVA',
};

export const getBookedFareFamily = (fareType?: string | null): string =>
  BOOKED_FARE_FAMILIES[fareType ?? ''] ?? fareType ?? '';

export const isBasicFareType = (fareType?: string | null): boolean =>
  fareType === FARE_TYPES.COACH_EC;
