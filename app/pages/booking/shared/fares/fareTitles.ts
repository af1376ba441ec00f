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
  /** The flights of its leg: the premium fares are called by the cabins that these have. */
  segments: CabinsOfSegments;
}

interface FareTitle {
  /** Nothing for a fare that has no name of its own. */
  title?: TranslationKey;
  /** In Markdown. */
  subtitle?: TranslationKey;
  /** The subtitle is something to notice. */
  isColor?: boolean;
  /** All of it on one line. */
  cartTitle: string;
}

const ALTIVA_ONE = 'NATIVE_BRANDED_FARE_CARD_ALTIVA_ONE_NAME';
const ALTIVA = 'NATIVE_BRANDED_FARE_CARD_ALTIVA_NAME';

const translateTitle = (key?: TranslationKey): string => (key ? TranslateManager.get(key) : '');

/** Within a name of two fares, only the first word of a flexible one begins with a capital. */
const translateSecondTitle = (key: TranslationKey | undefined, isFlexible: boolean): string => {
  const name = translateTitle(key);
  return isFlexible ? name.charAt(0) + name.slice(1).toLowerCase() : name;
};

const joinTitles = (second: string): string =>
  TranslateManager.get('NATIVE_FARE_TYPE', {
    firstFare: translateTitle(ALTIVA_ONE),
    secondFare: second,
  });

/** What a fare is called on a leg. */
export function generateTitles({ segments, fareType }: FareWithSegments): FareTitle {
  const title = BrandedFareTitles[fareType];
  if (!isAltivaFare(fareType)) return { title, cartTitle: translateTitle(title) };

  const isFlexible = isFlexFare(fareType);
  const inForm = (plain: string) => (isFlexible ? BrandedFareFlexibleTypesMap[plain]! : plain);
  const lightTitle = AltivaLightTitles[inForm('FIRST_FL')];

  if (hasAllAltivaOneSegments(segments)) {
    return { title: ALTIVA_ONE, cartTitle: translateTitle(BrandedFareTitles[inForm('FIRST_PO')]) };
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
    cartTitle: joinTitles(translateSecondTitle(BrandedFareTitles[inForm('FIRST_FL')], isFlexible)),
  };
}

/** The same for a component, which is rendered again with other words. */
export const useGenerateTitles = (fare: FareWithSegments): FareTitle => {
  useTranslations();
  return generateTitles(fare);
};
