import { useTexts } from '#/components/text';
import type { TranslationKey } from '#/config/texts/translationKeys';
import { type ImageKey, images } from '#/config/theme/images';
import type { SeatmapUIModel } from '#/models/cart/seatmaps';
import { type FrontCabin, getFrontCabin } from '#/models/trips/frontCabin';

export const cabinOf = (seatmap: SeatmapUIModel): FrontCabin =>
  getFrontCabin({
    isAltivaOne: seatmap.getIsSegmentAltivaOne(),
    isAltivaLight: seatmap.getIsSegmentAltivaLight(),
  });

interface SectionTexts {
  title: TranslationKey;
  highlight?: TranslationKey;
  details: readonly TranslationKey[];
  picture: ImageKey;
}

const SECTIONS: Readonly<Record<string, SectionTexts | undefined>> = {
  COACH: {
    title: 'NATIVE_SEAT_SELECTION_TITLE_COACH',
    details: ['NATIVE_BOOKING_SELECT_SEAT_DESCRIPTION_COACH'],
    picture: 'SEAT_COACH',
  },
  QV_PLUS: {
    title: 'NATIVE_SEAT_SELECTION_TITLE_QV_PLUS',
    highlight: 'NATIVE_BOOKING_SEATMAP_HIGHLIGHT_QV_PLUS',
    details: ['NATIVE_BOOKING_SELECT_SEAT_DESCRIPTION_QV_PLUS'],
    picture: 'SEAT_QV_PLUS',
  },
  PREFERRED: {
    title: 'NATIVE_SEAT_SELECTION_TITLE_PREFERRED',
    highlight: 'NATIVE_BOOKING_SEATMAP_HIGHLIGHT_PREFERRED',
    details: ['NATIVE_BOOKING_SELECT_SEAT_DESCRIPTION_PREFERRED'],
    picture: 'SEAT_PREFERRED',
  },
  EXIT_ROW: {
    title: 'NATIVE_SEAT_SELECTION_TITLE_EXIT_ROW',
    highlight: 'NATIVE_BOOKING_SEATMAP_HIGHLIGHT_EXIT_ROW',
    details: ['NATIVE_BOOKING_SELECT_SEAT_DESCRIPTION_EXIT_ROW'],
    picture: 'SEAT_EXIT_ROW',
  },
};

const FRONT: Readonly<Record<FrontCabin, SectionTexts>> = {
  ALTIVA: {
    title: 'NATIVE_SEAT_SELECTION_TITLE_FIRST_CLASS',
    highlight: 'NATIVE_BOOKING_SEATMAP_HIGHLIGHT_FIRST_CLASS',
    details: ['NATIVE_BOOKING_SELECT_SEAT_DESCRIPTION_FIRST_CLASS'],
    picture: 'SEAT_FIRST_CLASS',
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
    picture: 'ALTIVA_LIGHT_UPGRADE_SEAT',
  },
  ALTIVA_ONE: {
    title: 'NATIVE_SEAT_SELECTION_TITLE_ALTIVA_ONE',
    highlight: 'NATIVE_ALTIVA_LIGHT_SEATMAP_SUBTITLE',
    details: [
      'NATIVE_BOOKING_SELECT_SEAT_DESCRIPTION_ALTIVA_ONE_BENEFIT_1',
      'NATIVE_BOOKING_SELECT_SEAT_DESCRIPTION_ALTIVA_ONE_BENEFIT_2',
      'NATIVE_BOOKING_SELECT_SEAT_DESCRIPTION_ALTIVA_ONE_BENEFIT_3',
      'NATIVE_BOOKING_SELECT_SEAT_DESCRIPTION_ALTIVA_ONE_BENEFIT_4',
    ],
    picture: 'ALTIVA_SEAT_AIRCRAFT_787_800',
  },
};

/** The cabin of the larger aircraft is another one. */
const ONE_ON_789: SectionTexts = {
  ...FRONT.ALTIVA_ONE,
  details: [
    'NATIVE_BOOKING_SELECT_SEAT_DESCRIPTION_ALTIVA_ONE_BENEFIT_1_789',
    'NATIVE_BOOKING_SELECT_SEAT_DESCRIPTION_ALTIVA_ONE_BENEFIT_2_789',
    'NATIVE_BOOKING_SELECT_SEAT_DESCRIPTION_ALTIVA_ONE_BENEFIT_3_789',
    'NATIVE_BOOKING_SELECT_SEAT_DESCRIPTION_ALTIVA_ONE_BENEFIT_4_789',
  ],
  picture: 'ALTIVA_SEAT_AIRCRAFT_787_900',
};

const textsOf = (code: string, cabin: FrontCabin, aircraftType?: string | null) => {
  if (code !== 'FIRST_CLASS') return SECTIONS[code];
  return cabin === 'ALTIVA_ONE' && aircraftType === '789' ? ONE_ON_789 : FRONT[cabin];
};

/** What is said of a part of the cabin. */
export const useSectionTexts = (code: string, cabin: FrontCabin, aircraftType?: string | null) => {
  const t = useTexts();
  const found = textsOf(code, cabin, aircraftType);
  return {
    title: found ? t(found.title) : '',
    highlight: found?.highlight && t(found.highlight),
    details: found?.details.map((key) => t(key)) ?? [],
    picture: images[found?.picture ?? 'SEAT'],
  };
};
