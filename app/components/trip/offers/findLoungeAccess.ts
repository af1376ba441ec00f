import type { TranslationKey } from '#/config/texts/translationKeys';
import tierTypeByName from '#/models/cart/tiers';
import { type BankCard, SalonAltivaBannerContentEnum } from '#/models/profile/cobrandCards';

interface LoungeAccess {
  /** Code of the card, or "LQ_" and the tier of the member. */
  cardCode: string;
  text: TranslationKey;
}

export const findLoungeAccess = (
  cards: readonly BankCard[],
  tier: string | null | undefined,
): LoungeAccess | undefined => {
  if (cards.length === 0) return undefined;
  const codes = [...cards.map(({ code }) => code), `LQ_${tierTypeByName[tier ?? ''] ?? ''}`];
  const cardCode = codes.find((code) => code in SalonAltivaBannerContentEnum);
  return cardCode
    ? { cardCode, text: SalonAltivaBannerContentEnum[cardCode as 'AMXGLD'] }
    : undefined;
};
