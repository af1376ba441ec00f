import type { TranslationKey } from '#/config/texts/translationKeys';
import { getCDNImageWithDimensions, type GlyphName } from '#/config/theme';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import { type PremiumCabin, getPremiumCabin } from '#/models/trips/getPremiumCabin';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { addBaseUrlToRoute, getContentImageSource } from '#/services/content/imageUrls';

interface Benefit {
  icon: GlyphName;
  text: TranslationKey;
  detail?: TranslationKey;
}

const OFFER_TEXT_PREFIX = 'NATIVE_MY_TRIPS_CHECK_IN_CABIN_UPGRADE_UPSELL_OFFER';
const BENEFIT_TEXT_PREFIX = `${OFFER_TEXT_PREFIX}_BENEFIT` as const;

const seatBenefits: Record<PremiumCabin, Benefit> = {
  ALTIVA: {
    icon: 'UPGRADE_BENEFIT_SEAT',
    text: `${BENEFIT_TEXT_PREFIX}_3`,
    detail: `${BENEFIT_TEXT_PREFIX}_3_DESCRIPTION`,
  },
  ALTIVA_LIGHT: { icon: 'ALTIVA_LIGHT_MIDDLE_ROW', text: `${BENEFIT_TEXT_PREFIX}_ALTIVA_LIGHT` },
  ALTIVA_ONE: {
    icon: 'SEAT_BED',
    text: `${BENEFIT_TEXT_PREFIX}_3`,
    detail: `${BENEFIT_TEXT_PREFIX}_3_DESCRIPTION`,
  },
};

/**
 * Returns the benefits of a premium cabin. Without `cabin`, returns those that all premium cabins
 * have. On domestic flights, the text about carry-on bags is different, except in Altiva and Altiva
 * One.
 */
export const getCabinBenefits = (cabin?: PremiumCabin, isAtHome = false): readonly Benefit[] => [
  {
    icon: 'UPGRADE_BENEFIT_CARRY_ON',
    text: `${BENEFIT_TEXT_PREFIX}_1`,
    detail:
      isAtHome && (cabin === undefined || cabin === 'ALTIVA_LIGHT')
        ? `${OFFER_TEXT_PREFIX}_DOMESTIC_BENEFIT_1_DESCRIPTION`
        : `${BENEFIT_TEXT_PREFIX}_1_DESCRIPTION`,
  },
  {
    icon: 'UPGRADE_BENEFIT_EXTRA_BAGS',
    text: `${BENEFIT_TEXT_PREFIX}_2`,
    detail: `${BENEFIT_TEXT_PREFIX}_2_DESCRIPTION`,
  },
  ...(cabin ? [seatBenefits[cabin]] : []),
  { icon: 'UPGRADE_BENEFIT_DIAMOND', text: `${BENEFIT_TEXT_PREFIX}_4` },
  {
    icon: 'UPGRADE_BENEFIT_CUTLERY',
    text: `${BENEFIT_TEXT_PREFIX}_5`,
    detail: cabin === 'ALTIVA' ? `${BENEFIT_TEXT_PREFIX}_5_DESCRIPTION` : undefined,
  },
  {
    icon: 'UPGRADE_BENEFIT_EXTRA_BAGS_SPACE',
    text: cabin === 'ALTIVA_ONE' ? `${BENEFIT_TEXT_PREFIX}_ONE_6` : `${BENEFIT_TEXT_PREFIX}_6`,
  },
];

export const getLegPremiumCabin = (leg: BookedLegUIModel): PremiumCabin => {
  if (leg.hasAtLeastOneAltivaLightSegment()) return 'ALTIVA_LIGHT';
  return leg.hasAtLeastOneAltivaOneSegment() ? 'ALTIVA_ONE' : 'ALTIVA';
};

/** The flights of a leg can have different premium cabins. */
export const getFlightPremiumCabin = (pnr: PNRUIModel, segmentCode: string): PremiumCabin => {
  const flight = pnr
    .getAllLegs()
    .map((leg) => leg.getSegmentByCode(segmentCode)?.segment)
    .find((segment) => segment !== undefined);
  return getPremiumCabin(flight);
};

/**
 * Returns one cabin for several flights: Altiva One if any of them has it, Altiva Light if all of
 * them have it, otherwise Altiva.
 */
export const getHighestCabin = (cabins: readonly PremiumCabin[]): PremiumCabin => {
  if (cabins.includes('ALTIVA_ONE')) return 'ALTIVA_ONE';
  const isLight = cabins.length > 0 && cabins.every((cabin) => cabin === 'ALTIVA_LIGHT');
  return isLight ? 'ALTIVA_LIGHT' : 'ALTIVA';
};

const CABIN_IMAGES: Record<PremiumCabin, string> = {
  ALTIVA: 'UPG_CKI_altiva',
  ALTIVA_LIGHT: 'UPG_CKI_altiva_light',
  ALTIVA_ONE: 'UPG_CKI_altiva_one',
};

/** Returns an image of the cabin's seats, which are completely visible in every aspect ratio. */
export const getCabinImage = (cabin: PremiumCabin, size: { width: number; height: number }) =>
  getContentImageSource(
    getCDNImageWithDimensions(
      addBaseUrlToRoute(`/cms/sites/default/files/media/${CABIN_IMAGES[cabin]}.jpg`),
      size,
    ),
  );
