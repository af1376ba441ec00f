import { type ByFareType, type FareType, isBasicFareType } from './fareTypes';

/** The fares that are sold under a name of their own. */
export const BrandedFareTypes = {
  BASIC: 'COACH_EC',
  CLASSIC: 'COACH_CL',
  QV_PLUS: 'COACH_QV',
  ALTIVA: 'FIRST_FL',
  ALTIVA_ONE: 'FIRST_PO',
} as const;

/** The same fares with free changes. */
export const BrandedFareFlexibleTypes = {
  CLASSIC_FLEX: 'COACH_CF',
  QV_PLUS_FLEX: 'COACH_AF',
  ALTIVA_FLEX: 'FIRST_FF',
  ALTIVA_ONE_FLEX: 'FIRST_PF',
} as const;

/** From a fare to its flexible form. */
export const BrandedFareFlexibleTypesMap: ByFareType<FareType | null> = {
  COACH_EC: null,
  COACH_CL: 'COACH_CF',
  COACH_QV: 'COACH_AF',
  FIRST_FL: 'FIRST_FF',
  FIRST_PO: 'FIRST_PF',
};

/** From a flexible fare to its plain form. */
export const BrandedFareFlexRemovalMap: ByFareType<FareType> = {
  COACH_CF: 'COACH_CL',
  COACH_AF: 'COACH_QV',
  FIRST_FF: 'FIRST_FL',
  FIRST_PF: 'FIRST_PO',
};

/** The fare that is offered to somebody who has chosen this one. */
export const BrandedFareUpsellMap: ByFareType<FareType | null> = {
  COACH_EC: 'COACH_CL',
  COACH_CL: 'COACH_CF',
  COACH_CF: 'COACH_AF',
  COACH_QV: 'COACH_AF',
  COACH_AF: 'FIRST_FF',
  FIRST_FL: 'FIRST_FF',
  FIRST_FF: null,
  FIRST_PO: 'FIRST_PF',
  FIRST_PF: null,
};

/** The content service names the fares in its own words; both forms of a fare share its benefits. */
export const BrandedFareTypesBenefitsMap: ByFareType<FareType> = {
  BASICA: 'COACH_EC',
  CLASICA: 'COACH_CL',
  DAZAVI: 'COACH_QV',
  ALTIVA: 'FIRST_FL',
  ALTIVA_ONE: 'FIRST_PO',
};
export const BrandedFareFlexTypesBenefitsMap: ByFareType<FareType> = {
  BASICA: 'COACH_EC',
  CLASICA: 'COACH_CF',
  DAZAVI: 'COACH_AF',
  ALTIVA: 'FIRST_FF',
  ALTIVA_ONE: 'FIRST_PF',
};

const flexibleTypes: readonly string[] = Object.values(BrandedFareFlexibleTypes);
const altivaTypes: readonly string[] = [
  BrandedFareTypes.ALTIVA,
  BrandedFareTypes.ALTIVA_ONE,
  BrandedFareFlexibleTypes.ALTIVA_FLEX,
  BrandedFareFlexibleTypes.ALTIVA_ONE_FLEX,
];

export const isFlexFare = (fareType?: string | null): boolean =>
  flexibleTypes.includes(fareType ?? '');

/** Whether it is named after the cabins that its flights have in front. */
export const isAltivaFare = (fareType: string): boolean => altivaTypes.includes(fareType);

/** Whether it is for the cabin in front, under whatever name. */
export const isPremiumFare = (fareType?: string | null): boolean =>
  fareType?.startsWith('FIRST_') ?? false;

/** What a fare on the way out asks of the way back: after a basic fare that is basic too, after a flexible one flexible. */
export const getReturnFareRestriction = (
  fareType?: string | null,
): 'BASIC' | 'FLEX' | undefined => {
  if (isBasicFareType(fareType)) return 'BASIC';
  return isFlexFare(fareType) ? 'FLEX' : undefined;
};

/** Whether the way back can have this fare after that one on the way out. */
export const isReturnFareAllowed = (fareType?: string | null, wayOut?: string | null): boolean => {
  const binding = getReturnFareRestriction(wayOut);
  return !binding || binding === getReturnFareRestriction(fareType);
};

/**
 * Whether the fare that the way back has can stay after another one on the way out. That of a seat in front can: it
 * came with the seat, which nobody loses for it.
 */
export const canKeepReturnFare = (fareType?: string | null, wayOut?: string | null): boolean =>
  isPremiumFare(fareType) || isReturnFareAllowed(fareType, wayOut);
