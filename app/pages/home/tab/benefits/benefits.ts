import type { TranslationKey } from '#/config/texts/translationKeys';
import type { ImageKey } from '#/config/theme/images';
import {
  type BankCard,
  type CobrandCard,
  SalonAltivaBannerContentEnum,
} from '#/models/profile/cobrandCards';

export interface Benefit {
  code: string;
  image: ImageKey;
  title: TranslationKey;
  text: TranslationKey;
  button: TranslationKey;
  /** Text key of the URL that the button opens. Without it, the button opens the flight search. */
  link?: TranslationKey;
}

interface CardBenefits {
  title: TranslationKey;
  benefits: readonly Benefit[];
}

const bag: Benefit = {
  code: 'BAG',
  image: 'BENEFIT_BAG',
  title: 'NATIVE_HOME_CARD_BENEFIT_BAG_TITLE',
  text: 'NATIVE_HOME_CARD_BENEFIT_BAG_TEXT',
  button: 'NATIVE_CTA_FL_BOOKING_BA',
};
const points: Benefit = {
  code: 'POINTS',
  image: 'BENEFIT_POINTS',
  title: 'NATIVE_HOME_CARD_BENEFIT_POINTS_TITLE',
  text: 'NATIVE_HOME_CARD_BENEFIT_POINTS_TEXT',
  button: 'NATIVE_CTA_FL_BOOKING_BA',
};
const createLoungeBenefit = (card: 'SEPLAT' | 'SEIFNT'): Benefit => ({
  code: 'LOUNGE',
  image: 'BENEFIT_LOUNGE',
  title: 'NATIVE_SALON_ALTIVA_BANNER_TITLE',
  text: SalonAltivaBannerContentEnum[card],
  button: 'NATIVE_SALON_ALTIVA_BANNER_CTA_TEXT',
  link: 'NATIVE_HOME_CARD_BENEFIT_LOUNGE_LINK',
});

const cobrandCardsBenefitsHome: Readonly<Partial<Record<CobrandCard, CardBenefits>>> = {
  SEIFNT: {
    title: 'NATIVE_BENEFITS_PROFILE_INFINITE_COPY_CARD',
    benefits: [createLoungeBenefit('SEIFNT'), bag, points],
  },
  SEPLAT: {
    title: 'NATIVE_BENEFITS_PROFILE_PLATINUM_COPY_CARD',
    benefits: [createLoungeBenefit('SEPLAT'), bag, points],
  },
  SECLAS: { title: 'NATIVE_BENEFITS_PROFILE_CLASSIC_COPY_CARD', benefits: [bag, points] },
};

const NO_BENEFITS: CardBenefits = {
  title: 'NATIVE_PROFILE_CAROUSEL_TITLE_SANTANDER',
  benefits: [],
};

export const getCardBenefits = ({ code }: BankCard): CardBenefits =>
  cobrandCardsBenefitsHome[code] ?? NO_BENEFITS;
