import { type ByFareType, type FareType, isBasicFareType } from './fareTypes';

export const BrandedFareTypes = {
  BASIC: 'COACH_EC',
  CLASSIC: 'COACH_CL',
  QV_PLUS: 'COACH_QV',
  ALTIVA: 'FIRST_FL',
  ALTIVA_ONE: 'FIRST_PO',
} as const;

export const BrandedFareFlexibleTypes = {
  CLASSIC_FLEX: 'COACH_CF',
  QV_PLUS_FLEX: 'COACH_AF',
  ALTIVA_FLEX: 'FIRST_FF',
  ALTIVA_ONE_FLEX: 'FIRST_PF',
} as const;

export const BrandedFareFlexibleTypesMap: ByFareType<FareType | null> = {
  COACH_EC: null,
  COACH_CL: 'COACH_CF',
  COACH_QV: 'COACH_AF',
  FIRST_FL: 'FIRST_FF',
  FIRST_PO: 'FIRST_PF',
};

export const BrandedFareFlexRemovalMap: ByFareType<FareType> = {
  COACH_CF: 'COACH_CL',
  COACH_AF: 'COACH_QV',
  FIRST_FF: 'FIRST_FL',
  FIRST_PF: 'FIRST_PO',
};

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

/**
 * Keys are the names that the content service uses. A standard fare and its flexible fare share a
 * name.
 */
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

/**
 * Unlike `isPremiumFare`, this excludes premium fares that are not sold as Altiva, such as
 * FIRST_CL.
 */
export const isAltivaFare = (fareType: string): boolean => altivaTypes.includes(fareType);

export const isPremiumFare = (fareType?: string | null): boolean =>
  fareType?.startsWith('FIRST_') ?? false;

/**
 * A Basic outbound fare requires a Basic return fare, and a flexible one requires a flexible one.
 */
export const getReturnFareRestriction = (
  fareType?: string | null,
): 'BASIC' | 'FLEX' | undefined => {
  if (isBasicFareType(fareType)) return 'BASIC';
  return isFlexFare(fareType) ? 'FLEX' : undefined;
};

export const isReturnFareAllowed = (
  fareType?: string | null,
  outboundFareType?: string | null,
): boolean => {
  const restriction = getReturnFareRestriction(outboundFareType);
  return !restriction || restriction === getReturnFareRestriction(fareType);
};
