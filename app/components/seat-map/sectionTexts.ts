import { useTranslations } from '#/components/text';
import type { TranslationKey } from '#/config/texts/translationKeys';
import type { GlyphName } from '#/config/theme';
import { type ImageKey, images } from '#/config/theme/images';
import type { SeatmapUIModel } from '#/models/cart/seatmaps';
import { type PremiumCabin, getPremiumCabin } from '#/models/trips/getPremiumCabin';

import { getDrawingType } from './aircraft';

export const getSeatmapPremiumCabin = (seatmap: SeatmapUIModel): PremiumCabin =>
  getPremiumCabin({
    isAltivaOne: seatmap.getIsSegmentAltivaOne(),
    isAltivaLight: seatmap.getIsSegmentAltivaLight(),
  });

interface Feature {
  icon: GlyphName;
  text: TranslationKey;
  more?: TranslationKey;
}

interface SectionTexts {
  title: TranslationKey;
  seatTitle?: TranslationKey;
  highlight?: TranslationKey;
  details: readonly TranslationKey[];
  features: readonly Feature[];
  image: ImageKey;
}

const withCheckIcons = (...texts: readonly TranslationKey[]): Feature[] =>
  texts.map((text) => ({ icon: 'CHECK_FAT', text }));

const SECTIONS: Readonly<Record<string, SectionTexts | undefined>> = {
  COACH: {
    title: 'NATIVE_SEAT_SELECTION_TITLE_COACH',
    details: ['NATIVE_BOOKING_SELECT_SEAT_DESCRIPTION_COACH'],
    features: [],
    image: 'SEAT_COACH',
  },
  QV_PLUS: {
    title: 'NATIVE_SEAT_SELECTION_TITLE_QV_PLUS',
    highlight: 'NATIVE_BOOKING_SEATMAP_HIGHLIGHT_QV_PLUS',
    details: ['NATIVE_BOOKING_SELECT_SEAT_DESCRIPTION_QV_PLUS'],
    features: withCheckIcons(
      'TRANSACT_SEATMAP_SECTION_FEATURE_QV_PLUS_1',
      'TRANSACT_SEATMAP_SECTION_FEATURE_QV_PLUS_2',
      'TRANSACT_SEATMAP_SECTION_FEATURE_QV_PLUS_3',
      'TRANSACT_SEATMAP_SECTION_FEATURE_QV_PLUS_4',
    ),
    image: 'SEAT_QV_PLUS',
  },
  PREFERRED: {
    title: 'NATIVE_SEAT_SELECTION_TITLE_PREFERRED',
    highlight: 'NATIVE_BOOKING_SEATMAP_HIGHLIGHT_PREFERRED',
    details: ['NATIVE_BOOKING_SELECT_SEAT_DESCRIPTION_PREFERRED'],
    features: withCheckIcons(
      'TRANSACT_SEATMAP_SECTION_FEATURE_PREFERRED_1',
      'TRANSACT_SEATMAP_SECTION_FEATURE_PREFERRED_2',
    ),
    image: 'SEAT_PREFERRED',
  },
  EXIT_ROW: {
    title: 'NATIVE_SEAT_SELECTION_TITLE_EXIT_ROW',
    highlight: 'NATIVE_BOOKING_SEATMAP_HIGHLIGHT_EXIT_ROW',
    details: ['NATIVE_BOOKING_SELECT_SEAT_DESCRIPTION_EXIT_ROW'],
    features: withCheckIcons('TRANSACT_SEATMAP_SECTION_FEATURE_EXIT_ROW_1'),
    image: 'SEAT_EXIT_ROW',
  },
};

const PREMIUM_CABINS: Readonly<Record<PremiumCabin, SectionTexts>> = {
  ALTIVA: {
    title: 'NATIVE_SEAT_SELECTION_TITLE_FIRST_CLASS',
    highlight: 'NATIVE_BOOKING_SEATMAP_HIGHLIGHT_FIRST_CLASS',
    details: ['NATIVE_BOOKING_SELECT_SEAT_DESCRIPTION_FIRST_CLASS'],
    features: [
      { icon: 'SEAT_FULL_RECLINE', text: 'TRANSACT_SEATMAP_SECTION_FEATURE_ALTIVA_1' },
      { icon: 'EXTRA_BAG', text: 'TRANSACT_SEATMAP_SECTION_FEATURE_ALTIVA_2' },
      { icon: 'CROWN', text: 'TRANSACT_SEATMAP_SECTION_FEATURE_ALTIVA_3' },
      { icon: 'WIDE_SEAT', text: 'TRANSACT_SEATMAP_SECTION_FEATURE_ALTIVA_4' },
    ],
    image: 'SEAT_FIRST_CLASS',
  },
  ALTIVA_LIGHT: {
    title: 'NATIVE_SELECT_SEAT_ALTIVA_LIGHT',
    highlight: 'NATIVE_ALTIVA_LIGHT_SEATMAP_SUBTITLE',
    details: [
      'NATIVE_BOOKING_SELECT_SEAT_DESCRIPTION_ALTIVA_LIGHT_1',
      'NATIVE_BOOKING_SELECT_SEAT_DESCRIPTION_ALTIVA_LIGHT_2',
      'NATIVE_BOOKING_SELECT_SEAT_DESCRIPTION_ALTIVA_LIGHT_3',
      'NATIVE_BOOKING_SELECT_SEAT_DESCRIPTION_ALTIVA_LIGHT_4',
    ],
    features: [
      { icon: 'ALTIVA_LIGHT_MIDDLE_ROW', text: 'NATIVE_SEATMAP_SECTION_FEATURE_ALTIVA_LIGHT_1' },
      { icon: 'FARE_SYMBOL_FLEXIBLE', text: 'NATIVE_SEATMAP_SECTION_FEATURE_ALTIVA_LIGHT_2' },
      { icon: 'UPGRADE_BENEFIT_CUTLERY', text: 'NATIVE_SEATMAP_SECTION_FEATURE_ALTIVA_LIGHT_3' },
      { icon: 'UPGRADE_BENEFIT_DIAMOND', text: 'NATIVE_SEATMAP_SECTION_FEATURE_ALTIVA_LIGHT_4' },
    ],
    image: 'ALTIVA_LIGHT_UPGRADE_SEAT',
  },
  ALTIVA_ONE: {
    title: 'NATIVE_SEAT_SELECTION_TITLE_ALTIVA_ONE',
    seatTitle: 'NATIVE_SEATMAP_SECTION_FEATURE_ALTIVA_ONE_1',
    highlight: 'NATIVE_ALTIVA_LIGHT_SEATMAP_SUBTITLE',
    details: [
      'NATIVE_BOOKING_SELECT_SEAT_DESCRIPTION_ALTIVA_ONE_BENEFIT_1',
      'NATIVE_BOOKING_SELECT_SEAT_DESCRIPTION_ALTIVA_ONE_BENEFIT_2',
      'NATIVE_BOOKING_SELECT_SEAT_DESCRIPTION_ALTIVA_ONE_BENEFIT_3',
      'NATIVE_BOOKING_SELECT_SEAT_DESCRIPTION_ALTIVA_ONE_BENEFIT_4',
    ],
    features: [
      {
        icon: 'SEAT_BED',
        text: 'NATIVE_SEATMAP_SECTION_FEATURE_ALTIVA_ONE_1',
        more: 'NATIVE_SEATMAP_SECTION_DESCRIPTION_FEATURE_ALTIVA_ONE_1',
      },
      { icon: 'EXTRA_BAG', text: 'NATIVE_SEATMAP_SECTION_FEATURE_ALTIVA_ONE_2' },
      { icon: 'CROWN', text: 'NATIVE_SEATMAP_SECTION_FEATURE_ALTIVA_ONE_3' },
      { icon: 'WIDE_SEAT', text: 'NATIVE_SEATMAP_SECTION_FEATURE_ALTIVA_ONE_4' },
    ],
    image: 'ALTIVA_SEAT_AIRCRAFT_787_800',
  },
};

const ALTIVA_ONE_ON_789: SectionTexts = {
  ...PREMIUM_CABINS.ALTIVA_ONE,
  details: [
    'NATIVE_BOOKING_SELECT_SEAT_DESCRIPTION_ALTIVA_ONE_BENEFIT_1_789',
    'NATIVE_BOOKING_SELECT_SEAT_DESCRIPTION_ALTIVA_ONE_BENEFIT_2_789',
    'NATIVE_BOOKING_SELECT_SEAT_DESCRIPTION_ALTIVA_ONE_BENEFIT_3_789',
    'NATIVE_BOOKING_SELECT_SEAT_DESCRIPTION_ALTIVA_ONE_BENEFIT_4_789',
  ],
  image: 'ALTIVA_SEAT_AIRCRAFT_787_900',
};

const getPremiumCabinTexts = (cabin: PremiumCabin, aircraftType?: string | null): SectionTexts => {
  const isLarger = getDrawingType(aircraftType) === 'AIRCRAFT_787_900';
  return cabin === 'ALTIVA_ONE' && isLarger ? ALTIVA_ONE_ON_789 : PREMIUM_CABINS[cabin];
};

export const getPremiumSeatImage = (cabin: PremiumCabin, aircraftType?: string | null): ImageKey =>
  getPremiumCabinTexts(cabin, aircraftType).image;

export const useSectionTexts = (
  code: string,
  cabin: PremiumCabin,
  aircraftType?: string | null,
) => {
  const t = useTranslations();
  const texts = code === 'FIRST_CLASS' ? getPremiumCabinTexts(cabin, aircraftType) : SECTIONS[code];
  return {
    title: texts ? t(texts.title) : '',
    seatTitle: texts ? t(texts.seatTitle ?? texts.title) : '',
    highlight: texts?.highlight && t(texts.highlight),
    details: texts?.details.map((key) => t(key)) ?? [],
    features:
      texts?.features.map(({ icon, text, more }) => ({
        icon,
        text: t(text),
        more: more && t(more),
      })) ?? [],
    picture: images[texts?.image ?? 'SEAT'],
  };
};
