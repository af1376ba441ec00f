import type { TranslationKey } from '#/config/texts/translationKeys';
import tierTypeByName from '#/models/cart/tiers';
import { type BankCard, SalonAltivaBannerContentEnum } from '#/models/profile/cobrandCards';

interface LoungeAccess {
  /** The card, or the tier with "LQ_" before it, that opens the lounge. */
  cardCode: string;
  text: TranslationKey;
}

/** By what a member with a bank's card gets into the lounge, if at all. A tier alone is no reason to tell. */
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
