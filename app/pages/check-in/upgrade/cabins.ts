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
const BENEFIT = `${OFFER_TEXT_PREFIX}_BENEFIT` as const;

const seatBenefits: Record<PremiumCabin, Benefit> = {
  ALTIVA: {
    icon: 'UPGRADE_BENEFIT_SEAT',
    text: `${BENEFIT}_3`,
    detail: `${BENEFIT}_3_DESCRIPTION`,
  },
  ALTIVA_LIGHT: { icon: 'ALTIVA_LIGHT_MIDDLE_ROW', text: `${BENEFIT}_ALTIVA_LIGHT` },
  ALTIVA_ONE: { icon: 'SEAT_BED', text: `${BENEFIT}_3`, detail: `${BENEFIT}_3_DESCRIPTION` },
};

/**
 * What a traveller gets there; without a cabin, what all of them have in common. The smaller cabins have a line of
 * their own for the hand luggage at home.
 */
export const getCabinBenefits = (cabin?: PremiumCabin, isAtHome = false): readonly Benefit[] => [
  {
    icon: 'UPGRADE_BENEFIT_CARRY_ON',
    text: `${BENEFIT}_1`,
    detail:
      isAtHome && (cabin === undefined || cabin === 'ALTIVA_LIGHT')
        ? `${OFFER_TEXT_PREFIX}_DOMESTIC_BENEFIT_1_DESCRIPTION`
        : `${BENEFIT}_1_DESCRIPTION`,
  },
  {
    icon: 'UPGRADE_BENEFIT_EXTRA_BAGS',
    text: `${BENEFIT}_2`,
    detail: `${BENEFIT}_2_DESCRIPTION`,
  },
  ...(cabin ? [seatBenefits[cabin]] : []),
  { icon: 'UPGRADE_BENEFIT_DIAMOND', text: `${BENEFIT}_4` },
  {
    icon: 'UPGRADE_BENEFIT_CUTLERY',
    text: `${BENEFIT}_5`,
    detail: cabin === 'ALTIVA' ? `${BENEFIT}_5_DESCRIPTION` : undefined,
  },
  {
    icon: 'UPGRADE_BENEFIT_EXTRA_BAGS_SPACE',
    text: cabin === 'ALTIVA_ONE' ? `${BENEFIT}_ONE_6` : `${BENEFIT}_6`,
  },
];

export const getLegPremiumCabin = (leg: BookedLegUIModel): PremiumCabin => {
  if (leg.hasAtLeastOneAltivaLightSegment()) return 'ALTIVA_LIGHT';
  return leg.hasAtLeastOneAltivaOneSegment() ? 'ALTIVA_ONE' : 'ALTIVA';
};

/** That of one flight, which may differ from the others of its leg. */
export const getFlightPremiumCabin = (pnr: PNRUIModel, segmentCode: string): PremiumCabin => {
  const flight = pnr
    .getAllLegs()
    .map((leg) => leg.getSegmentByCode(segmentCode)?.segment)
    .find((segment) => segment !== undefined);
  return getPremiumCabin(flight);
};

/** What is bought by these flights, in one word: the cabin of all of them, or the best that one of them has. */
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

/** The seats of a cabin, whole in a picture of any shape. */
export const getCabinImage = (cabin: PremiumCabin, size: { width: number; height: number }) =>
  getContentImageSource(
    getCDNImageWithDimensions(
      addBaseUrlToRoute(`/cms/sites/default/files/media/${CABIN_IMAGES[cabin]}.jpg`),
      size,
    ),
  );
