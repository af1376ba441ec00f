import type { TranslationKey } from '#/config/texts/translationKeys';
import type { ColorKey, GlyphName } from '#/config/theme';

import type { FareFamily, FareType } from './fareTypes';

type SoldFamily = Exclude<FareFamily, 'ALTIVA_ONE'>;

interface FareFamilyInfo {
  code: SoldFamily;
  name: TranslationKey;
  description: TranslationKey;
  color: ColorKey;
  iconName: GlyphName;
  iconSize: number;
}

const createFareFamilyInfo = (code: SoldFamily, iconSize = 25): FareFamilyInfo => ({
  code,
  name: `NATIVE_FARE_TITLE_${code}`,
  description: `NATIVE_FARE_DESCRIPTION_${code}`,
  color: `FARE_${code}`,
  iconName: `FARE_${code}`,
  iconSize,
});

/** In ascending order, from the simplest to the best family. */
export const fareFamilyInfo: Readonly<Record<SoldFamily, FareFamilyInfo>> = {
  BASIC: createFareFamilyInfo('BASIC', 27),
  CLASSIC: createFareFamilyInfo('CLASSIC'),
  QV_PLUS: createFareFamilyInfo('QV_PLUS'),
  FLEXIBLE: createFareFamilyInfo('FLEXIBLE'),
  CONFORT: createFareFamilyInfo('CONFORT'),
  ALTIVA: createFareFamilyInfo('ALTIVA'),
};

type Offers = Readonly<Partial<Record<SoldFamily, readonly FareType[]>>>;

const regionalOffers: Offers = {
  BASIC: ['COACH_EC'],
  CLASSIC: ['COACH_CL'],
  QV_PLUS: ['COACH_QV', 'COACH_AF'],
  // On routes without a COACH_FL fare, the flexible fares of other families take its place.
  FLEXIBLE: ['COACH_FL', 'COACH_CF', 'COACH_AF'],
  ALTIVA: ['FIRST_FL', 'FIRST_FF', 'FIRST_PO', 'FIRST_PF'],
};

const otherOffers: Offers = {
  BASIC: ['COACH_EC'],
  CLASSIC: ['COACH_CL', 'COACH_CF'],
  QV_PLUS: ['COACH_QV', 'COACH_AF'],
  // Fares of the premium cabin that charge a fee for changes. Changes of Altiva fares are free.
  CONFORT: ['FIRST_CL', 'FIRST_FL', 'FIRST_PO'],
  ALTIVA: ['FIRST_FF', 'FIRST_PF'],
};

const HOME_REGION = 'Mexico';
const REGIONAL_FARE_REGIONS: readonly (string | undefined)[] = [HOME_REGION, 'Central America'];

export const getFareFamilyOffers = (from?: string, to?: string) => {
  const isRegional =
    [from, to].includes(HOME_REGION) &&
    REGIONAL_FARE_REGIONS.includes(from) &&
    REGIONAL_FARE_REGIONS.includes(to);
  return Object.entries(isRegional ? regionalOffers : otherOffers).map(
    ([code, availableFares]) => ({ ...fareFamilyInfo[code as SoldFamily], availableFares }),
  );
};
