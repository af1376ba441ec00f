import type { ColorKey, GlyphName } from '#/config/theme';
import { images } from '#/config/theme/images';
import type { TranslationKey } from '#/config/texts/translationKeys';
import {
  AltivaLightFareIcons,
  AltivaLightTitles,
  BrandedFareIcons,
  BrandedFareTitles,
} from '#/models/booking/brandedFareStyles';
import { BrandedFareFlexibleTypes, BrandedFareTypes } from '#/models/booking/brandedFares';
import type { Leg } from '#/models/booking/Leg';
import type { UpsellBenefits, UpsellItem } from '#/services/content/fareContent';

const { ALTIVA, ALTIVA_ONE } = BrandedFareTypes;
const { ALTIVA_FLEX, ALTIVA_ONE_FLEX, QV_PLUS_FLEX } = BrandedFareFlexibleTypes;

/**
 * Texts and images of the selected fare with what it lacks, and of the better fare with what it
 * adds.
 */
export interface FareComparison {
  header: ColorKey;
  image?: string | ReturnType<typeof getDiamondIcon>;
  icon?: GlyphName;
  fareTitle?: TranslationKey;
  title?: string;
  modalTitle?: string;
  fareBenefitsFrom: readonly UpsellItem[];
  upsellIcon?: GlyphName;
  upsellImage?: ReturnType<typeof getDiamondIcon>;
  upsellColor: ColorKey;
  upsellTitle?: TranslationKey;
  upsellHeadline?: string;
  fareBenefitsTo: readonly UpsellItem[];
  declinedTitle?: TranslationKey;
}

const getDiamondIcon = () => images.ALTIVA_ONE_FARE_ICON_WITH_DIAMOND_COLOR;

interface FareComparisonInput {
  leg: Leg;
  currentFareType: string;
  upsellFareType: string;
  upsellData: Partial<UpsellBenefits>;
}

const isOneOf = (fareType: string, ...types: readonly string[]) => types.includes(fareType);

const compareAltivaLightFares = ({
  currentFareType,
  upsellFareType,
  upsellData,
}: FareComparisonInput): FareComparison => {
  const from = upsellData.fareBenefitsAltivaLightFrom;
  return {
    header: 'FARE_ALTIVA_PURPLE',
    image: upsellData.fareBenefitsPremiumLightModalImageLumaroo,
    icon: AltivaLightFareIcons[currentFareType],
    fareTitle: BrandedFareTitles[currentFareType],
    title: from?.titleLumaroo,
    modalTitle: from?.subtitleLumaroo,
    fareBenefitsFrom: from?.items ?? [],
    upsellColor: 'FARE_CONFORT',
    upsellTitle: AltivaLightTitles[upsellFareType],
    upsellHeadline: upsellData.fareBenefitsPremiumLightTitleLumaroo,
    fareBenefitsTo: upsellData.fareBenefitsPremiumLightTo ?? [],
    declinedTitle: AltivaLightTitles[currentFareType] ?? BrandedFareTitles[currentFareType],
  };
};

const compareFares = ({
  currentFareType,
  upsellFareType,
  upsellData,
}: FareComparisonInput): FareComparison => ({
  header: 'FLEXIBLE_UPSELL',
  image: upsellData.fareImageLumaroo,
  icon: BrandedFareIcons[currentFareType],
  fareTitle: BrandedFareTitles[currentFareType],
  title: upsellData.fareBenefitsFromTitle,
  modalTitle: upsellData.fareBenefitsFromSubtitle,
  fareBenefitsFrom: upsellData.fareBenefitsFrom ?? [],
  upsellIcon: BrandedFareIcons[upsellFareType],
  upsellColor: 'FARE_QV_PLUS',
  upsellTitle: BrandedFareTitles[upsellFareType],
  upsellHeadline: upsellData.fareBenefitsToTitle,
  fareBenefitsTo: upsellData.fareBenefitsTo ?? [],
  declinedTitle: BrandedFareTitles[currentFareType],
});

export const getFareComparison = (offer: FareComparisonInput): FareComparison => {
  const { leg, currentFareType, upsellFareType, upsellData } = offer;
  const isAltivaOffer = currentFareType === ALTIVA || upsellFareType === ALTIVA_FLEX;
  if (leg.hasAllAltivaLightSegments() && isAltivaOffer) return compareAltivaLightFares(offer);

  const comparison = compareFares(offer);
  const hasAltivaOne = leg.hasAllAltivaOneSegments() || leg.hasMixedAltivaOneSegments();
  if (!hasAltivaOne) return comparison;
  if (currentFareType === QV_PLUS_FLEX) {
    const { fareBenefitsAltivaOneFrom: from, fareBenefitsAltivaOneTo: to } = upsellData;
    return {
      ...comparison,
      header: 'FARE_CONFORT',
      image: getDiamondIcon(),
      title: from?.titleLumaroo,
      upsellImage: images.ALTIVA_ONE_FARE_ICON_WITH_COLOR,
      upsellColor: 'FARE_CONFORT',
      upsellTitle: 'NATIVE_BRANDED_FARE_CARD_ALTIVA_ONE_FLEX_NAME',
      upsellHeadline: to?.titleLumaroo,
      fareBenefitsTo: to?.benefitsAltivaOne ?? [],
    };
  }
  if (isOneOf(currentFareType, ALTIVA_ONE, ALTIVA_ONE_FLEX)) {
    return {
      ...comparison,
      header: 'FARE_CONFORT',
      title: upsellData.fareTitle,
      upsellImage: images.ALTIVA_ONE_FARE_ICON_WITH_COLOR,
      upsellColor: 'FARE_CONFORT',
    };
  }
  return comparison;
};
