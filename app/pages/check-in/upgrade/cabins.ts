import type { TranslationKey } from '#/config/texts/translationKeys';
import type { GlyphName } from '#/config/theme';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { addBaseUrlToRoute } from '#/services/content/pictureAddresses';

/** The cabin at the front, which differs from aircraft to aircraft. */
export type Cabin = 'ALTIVA' | 'ALTIVA_LIGHT' | 'ALTIVA_ONE';

interface Benefit {
  icon: GlyphName;
  text: TranslationKey;
  detail?: TranslationKey;
}

const OFFER = 'NATIVE_MY_TRIPS_CHECK_IN_CABIN_UPGRADE_UPSELL_OFFER';
const BENEFIT = `${OFFER}_BENEFIT` as const;

const ofSeat: Record<Cabin, Benefit> = {
  ALTIVA: {
    icon: 'UPGRADE_BENEFIT_SEAT',
    text: `${BENEFIT}_3`,
    detail: `${BENEFIT}_3_DESCRIPTION`,
  },
  ALTIVA_LIGHT: { icon: 'ALTIVA_LIGHT_MIDDLE_ROW', text: `${BENEFIT}_ALTIVA_LIGHT` },
  ALTIVA_ONE: {
    icon: 'SEAT_BED',
    text: 'NATIVE_MY_TRIPS_CHECK_IN_CABIN_UPGRADE_UPSELL_OFFER_ALTIVA_ONE_SUBTITLE',
  },
};

/**
 * What a traveller gets there, the seat first. Without a cabin, what all of them have in common. The smaller
 * cabins take one piece less of hand luggage at home.
 */
export const benefitsOf = (cabin?: Cabin, isAtHome = false): readonly Benefit[] => [
  ...(cabin ? [ofSeat[cabin]] : []),
  {
    icon: 'UPGRADE_BENEFIT_EXTRA_BAGS',
    text: `${BENEFIT}_2`,
    detail: `${BENEFIT}_2_DESCRIPTION`,
  },
  {
    icon: 'UPGRADE_BENEFIT_CARRY_ON',
    text: `${BENEFIT}_1`,
    detail:
      isAtHome && (cabin === undefined || cabin === 'ALTIVA_LIGHT')
        ? `${OFFER}_DOMESTIC_BENEFIT_1_DESCRIPTION`
        : `${BENEFIT}_1_DESCRIPTION`,
  },
  { icon: 'UPGRADE_BENEFIT_DIAMOND', text: `${BENEFIT}_4` },
  { icon: 'UPGRADE_BENEFIT_CUTLERY', text: `${BENEFIT}_5`, detail: `${BENEFIT}_5_DESCRIPTION` },
  {
    icon: 'UPGRADE_BENEFIT_EXTRA_BAGS_SPACE',
    text: cabin === 'ALTIVA_ONE' ? `${BENEFIT}_ONE_6` : `${BENEFIT}_6`,
  },
];

export const cabinOf = (leg: BookedLegUIModel): Cabin => {
  if (leg.hasAtLeastOneAltivaLightSegment()) return 'ALTIVA_LIGHT';
  return leg.hasAtLeastOneAltivaOneSegment() ? 'ALTIVA_ONE' : 'ALTIVA';
};

/** That of one flight, which may differ from the others of its leg. */
export const cabinOfFlight = (pnr: PNRUIModel, segmentCode: string): Cabin => {
  const flight = pnr
    .getAllLegs()
    .map((leg) => leg.getSegmentByCode(segmentCode)?.segment)
    .find((segment) => segment !== undefined);
  if (flight?.isAltivaOne) return 'ALTIVA_ONE';
  return flight?.isAltivaLight ? 'ALTIVA_LIGHT' : 'ALTIVA';
};

const PICTURES: Record<Cabin, string> = {
  ALTIVA: 'UPG_CKI_altiva',
  ALTIVA_LIGHT: 'UPG_CKI_altiva_light',
  ALTIVA_ONE: 'UPG_CKI_altiva_one',
};

export const getCabinPicture = (cabin: Cabin): string =>
  addBaseUrlToRoute(`/cms/sites/default/files/media/${PICTURES[cabin]}.jpg`);
