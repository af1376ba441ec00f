import type { TranslationKey } from '#/config/texts/translationKeys';
import type { ImageKey } from '#/config/theme/images';
import { type CobrandCard, SalonAltivaBannerContentEnum } from '#/models/profile/cobrandCards';

export interface Benefit {
  code: string;
  image: ImageKey;
  title: TranslationKey;
  text: TranslationKey;
}

const bag: Benefit = {
  code: 'BAG',
  image: 'WAITING_LIST',
  title: 'NATIVE_HOME_CARD_BENEFIT_BAG_TITLE',
  text: 'NATIVE_HOME_CARD_BENEFIT_BAG_TEXT',
};
const points: Benefit = {
  code: 'POINTS',
  image: 'BOOKING_BG',
  title: 'NATIVE_HOME_CARD_BENEFIT_POINTS_TITLE',
  text: 'NATIVE_HOME_CARD_BENEFIT_POINTS_TEXT',
};
const lounge = (card: 'SEPLAT' | 'SEIFNT'): Benefit => ({
  code: 'LOUNGE',
  image: 'WELCOME_LOGIN_BG_NIGHT',
  title: 'NATIVE_SALON_ALTIVA_BANNER_TITLE',
  text: SalonAltivaBannerContentEnum[card],
});

/** What Home tells the holders of each card. */
export const cobrandCardsBenefitsHome: Readonly<Partial<Record<CobrandCard, readonly Benefit[]>>> =
  {
    SEIFNT: [lounge('SEIFNT'), bag, points],
    SEPLAT: [lounge('SEPLAT'), bag, points],
    SECLAS: [bag, points],
  };
