import { useTranslations } from '#/components/text';
import type { TranslationKey } from '#/config/texts/translationKeys';
import TranslateManager from '#/config/TranslateManager';
import { AltivaLightTitles, BrandedFareTitles } from '#/models/booking/brandedFareStyles';
import {
  BrandedFareFlexibleTypesMap,
  isAltivaFare,
  isFlexFare,
} from '#/models/booking/brandedFares';
import {
  type CabinsOfSegments,
  hasAllAltivaLightSegments,
  hasAllAltivaOneSegments,
  hasMixedAltivaLightSegments,
  hasMixedAltivaOneSegments,
} from '#/models/booking/cabins';

export interface FareWithSegments {
  fareType: string;
  segments: CabinsOfSegments;
}

interface FareTitle {
  title?: TranslationKey;
  subtitle?: TranslationKey;
  isColor?: boolean;
  cartTitle: string;
}

const ALTIVA_ONE = 'NATIVE_BRANDED_FARE_CARD_ALTIVA_ONE_NAME';
const ALTIVA = 'NATIVE_BRANDED_FARE_CARD_ALTIVA_NAME';

const translateTitle = (key?: TranslationKey): string => (key ? TranslateManager.get(key) : '');

/** In a name of two fares, a flexible fare has only its first word capitalized. */
const translateSecondTitle = (key: TranslationKey | undefined, isFlexible: boolean): string => {
  const name = translateTitle(key);
  return isFlexible ? name.charAt(0) + name.slice(1).toLowerCase() : name;
};

const joinTitles = (secondTitle: string): string =>
  TranslateManager.get('NATIVE_FARE_TYPE', {
    firstFare: translateTitle(ALTIVA_ONE),
    secondFare: secondTitle,
  });

export function generateTitles({ segments, fareType }: FareWithSegments): FareTitle {
  const title = BrandedFareTitles[fareType];
  if (!isAltivaFare(fareType)) return { title, cartTitle: translateTitle(title) };

  const isFlexible = isFlexFare(fareType);
  const withFlexibility = (plainType: string) =>
    isFlexible ? BrandedFareFlexibleTypesMap[plainType]! : plainType;
  const lightTitle = AltivaLightTitles[withFlexibility('FIRST_FL')];

  if (hasAllAltivaOneSegments(segments)) {
    return {
      title: ALTIVA_ONE,
      cartTitle: translateTitle(BrandedFareTitles[withFlexibility('FIRST_PO')]),
    };
  }
  if (hasAllAltivaLightSegments(segments)) {
    return { title: AltivaLightTitles.FIRST_FL, cartTitle: translateTitle(lightTitle) };
  }
  if (!hasMixedAltivaOneSegments(segments)) return { title, cartTitle: translateTitle(title) };

  if (hasMixedAltivaLightSegments(segments)) {
    return {
      title: ALTIVA_ONE,
      subtitle: 'NATIVE_MIXED_CABIN',
      isColor: true,
      cartTitle: joinTitles(translateSecondTitle(lightTitle, isFlexible)),
    };
  }
  return {
    title: ALTIVA_ONE,
    subtitle: fareType.startsWith('FIRST_P') ? ALTIVA : title,
    cartTitle: joinTitles(
      translateSecondTitle(BrandedFareTitles[withFlexibility('FIRST_FL')], isFlexible),
    ),
  };
}

export const useGenerateTitles = (fare: FareWithSegments): FareTitle => {
  useTranslations();
  return generateTitles(fare);
};
