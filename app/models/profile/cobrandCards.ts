import type { TierType } from '../cart/tiers';

export const CardTypesEnum = { VISA: 'VISA', AMEX: 'AMEX' } as const;

/**
 * Cards that a member can have: bank cards, and the membership card under its old and its new code.
 */
export const CobrandCardsEnum = {
  AMXGRN: 'AMXGRN',
  AMXGLD: 'AMXGLD',
  AMXPLT: 'AMXPLT',
  SECLAS: 'SECLAS',
  SEPLAT: 'SEPLAT',
  SEIFNT: 'SEIFNT',
  LQ_CLASSIC: 'LQ_CLASSIC',
  LQ_GOLD: 'LQ_GOLD',
  LQ_PLATINUM: 'LQ_PLATINUM',
  LQ_DUVERAZI: 'LQ_DUVERAZI',
  NORVANE_REWARDS_CARD_CLASSIC: 'NORVANE_REWARDS_CARD_CLASSIC',
  NORVANE_REWARDS_CARD_GOLD: 'NORVANE_REWARDS_CARD_GOLD',
  NORVANE_REWARDS_CARD_PLATINUM: 'NORVANE_REWARDS_CARD_PLATINUM',
  NORVANE_REWARDS_CARD_DUVERAZI: 'NORVANE_REWARDS_CARD_DUVERAZI',
} as const;
export type CobrandCard = keyof typeof CobrandCardsEnum;

export const toRewardsCard = (tier: TierType) => `NORVANE_REWARDS_CARD_${tier}` as const;

/** Each card family from its lowest to its highest card. Null ends a family. */
export const CobrandCardsEnumOrdered: readonly (CobrandCard | null)[] = [
  'AMXGRN',
  'AMXGLD',
  'AMXPLT',
  null,
  'SECLAS',
  'SEPLAT',
  'SEIFNT',
  null,
  'LQ_CLASSIC',
  'LQ_GOLD',
  'LQ_PLATINUM',
  'LQ_DUVERAZI',
  'NORVANE_REWARDS_CARD_CLASSIC',
  'NORVANE_REWARDS_CARD_GOLD',
  'NORVANE_REWARDS_CARD_PLATINUM',
  'NORVANE_REWARDS_CARD_DUVERAZI',
  null,
];

export const getNextCard = (code: CobrandCard): CobrandCard | undefined =>
  CobrandCardsEnumOrdered[CobrandCardsEnumOrdered.indexOf(code) + 1] ?? undefined;

const rewards = 'NATIVE_PROFILE_CAROUSEL_TITLE_QV_REWARDS';
const santander = 'NATIVE_PROFILE_CAROUSEL_TITLE_SANTANDER';

export const CobrandCardsCarouselTitleEnum = {
  AMXGRN: 'NATIVE_PROFILE_CAROUSEL_TITLE_AMEX_BASE',
  AMXGLD: 'NATIVE_PROFILE_CAROUSEL_TITLE_AMEX_GOLD',
  AMXPLT: 'NATIVE_PROFILE_CAROUSEL_TITLE_AMEX_PLATINUM',
  SECLAS: santander,
  SEPLAT: santander,
  SEIFNT: santander,
  LQ_CLASSIC: rewards,
  LQ_GOLD: rewards,
  LQ_PLATINUM: rewards,
  LQ_DUVERAZI: rewards,
  NORVANE_REWARDS_CARD_CLASSIC: rewards,
  NORVANE_REWARDS_CARD_GOLD: rewards,
  NORVANE_REWARDS_CARD_PLATINUM: rewards,
  NORVANE_REWARDS_CARD_DUVERAZI: rewards,
} as const satisfies Record<CobrandCard, string>;

export const CobrandCardsUnlockTitleEnum = {
  AMXGLD: 'NATIVE_MY_PROFILE_LOCKED_BENEFITS_AMEX_GOLD',
  AMXPLT: 'NATIVE_MY_PROFILE_LOCKED_BENEFITS_AMEX_PLATINUM',
  SEPLAT: 'NATIVE_MY_PROFILE_LOCKED_BENEFITS_SANTANDER_PLATINUM',
  SEIFNT: 'NATIVE_MY_PROFILE_LOCKED_BENEFITS_SANTANDER_INFINITE',
  LQ_GOLD: 'NATIVE_MY_PROFILE_LOCKED_BENEFITS_LQ_GOLD',
  LQ_PLATINUM: 'NATIVE_MY_PROFILE_LOCKED_BENEFITS_LQ_PLATINUM',
  LQ_DUVERAZI: 'NATIVE_MY_PROFILE_LOCKED_BENEFITS_LQ_DUVERAZI',
  NORVANE_REWARDS_CARD_GOLD: 'NATIVE_MY_PROFILE_LOCKED_BENEFITS_LQ_GOLD',
  NORVANE_REWARDS_CARD_PLATINUM: 'NATIVE_MY_PROFILE_LOCKED_BENEFITS_LQ_PLATINUM',
  NORVANE_REWARDS_CARD_DUVERAZI: 'NATIVE_MY_PROFILE_LOCKED_BENEFITS_LQ_DUVERAZI',
} as const satisfies Partial<Record<CobrandCard, string>>;

/** Tier of a membership card, by its old code. */
export const RiviDidazoTierTitleEnum = {
  LQ_CLASSIC: 'NATIVE_CLUB_ALTIVA_CARD_TEXT_TIER_CLASSIC',
  LQ_GOLD: 'NATIVE_CLUB_ALTIVA_CARD_TEXT_TIER_GOLD',
  LQ_PLATINUM: 'NATIVE_CLUB_ALTIVA_CARD_TEXT_TIER_PLATINUM',
  LQ_DUVERAZI: 'NATIVE_CLUB_ALTIVA_CARD_TEXT_TIER_DUVERAZI',
} as const satisfies Partial<Record<CobrandCard, string>>;

/** Tier of a membership card, by its new code. */
export const NorvaneRewardsTierTitleEnum = {
  NORVANE_REWARDS_CARD_CLASSIC: RiviDidazoTierTitleEnum.LQ_CLASSIC,
  NORVANE_REWARDS_CARD_GOLD: RiviDidazoTierTitleEnum.LQ_GOLD,
  NORVANE_REWARDS_CARD_PLATINUM: RiviDidazoTierTitleEnum.LQ_PLATINUM,
  NORVANE_REWARDS_CARD_DUVERAZI: RiviDidazoTierTitleEnum.LQ_DUVERAZI,
} as const satisfies Partial<Record<CobrandCard, string>>;

export const SalonAltivaBannerContentEnum = {
  AMXGLD: 'NATIVE_SALON_ALTIVA_BANNER_CONTENT_AMEX_GOLD',
  AMXPLT: 'NATIVE_SALON_ALTIVA_BANNER_CONTENT_AMEX_PLATINUM',
  SEPLAT: 'NATIVE_SALON_ALTIVA_BANNER_CONTENT_SANTANDER_PLATINUM',
  SEIFNT: 'NATIVE_SALON_ALTIVA_BANNER_CONTENT_SANTANDER_INFINITE',
  LQ_PLATINUM: 'NATIVE_SALON_ALTIVA_BANNER_CONTENT_PLATINUM',
  LQ_DUVERAZI: 'NATIVE_SALON_ALTIVA_BANNER_CONTENT_DUVERAZI',
  NORVANE_REWARDS_CARD_PLATINUM: 'NATIVE_SALON_ALTIVA_BANNER_CONTENT_PLATINUM',
  NORVANE_REWARDS_CARD_DUVERAZI: 'NATIVE_SALON_ALTIVA_BANNER_CONTENT_DUVERAZI',
} as const satisfies Partial<Record<CobrandCard, string>>;

export interface BankCard {
  code: CobrandCard;
  cardType: keyof typeof CardTypesEnum;
  cardTier: string;
  trackingName: string;
}

export const cardTypeTierList: Readonly<Record<string, BankCard | undefined>> = {
  SEIFNT: {
    code: 'SEIFNT',
    cardType: 'VISA',
    cardTier: 'INFINITE',
    trackingName: 'Santander Infinite',
  },
  SEPLAT: {
    code: 'SEPLAT',
    cardType: 'VISA',
    cardTier: 'PLATINUM',
    trackingName: 'Santander Platinum',
  },
  SECLAS: {
    code: 'SECLAS',
    cardType: 'VISA',
    cardTier: 'CLASSIC',
    trackingName: 'Santander White',
  },
  AMXGLD: {
    code: 'AMXGLD',
    cardType: 'AMEX',
    cardTier: 'GOLD',
    trackingName: 'American Express Gold',
  },
  AMXGRN: {
    code: 'AMXGRN',
    cardType: 'AMEX',
    cardTier: 'GREEN',
    trackingName: 'American Express Green',
  },
  AMXPLT: {
    code: 'AMXPLT',
    cardType: 'AMEX',
    cardTier: 'PLATINUM',
    trackingName: 'American Express Platinum',
  },
};

type MemberCard = Readonly<{ code?: string }>;

const SANTANDER_CARDS: readonly string[] = ['SECLAS', 'SEPLAT', 'SEIFNT'];

/**
 * Returns the member's bank cards in the same order. With `preferNonSantander`, Santander cards are
 * left out unless the member has no other card.
 */
export const getCobrandedCardsList = (
  cards: readonly MemberCard[] | null | undefined,
  preferNonSantander = false,
): BankCard[] => {
  if (!Array.isArray(cards)) return [];
  const others = cards.filter(({ code = '' }: MemberCard) => !SANTANDER_CARDS.includes(code));
  const listed: readonly MemberCard[] = preferNonSantander && others.length > 0 ? others : cards;
  return listed.flatMap(({ code }) => cardTypeTierList[code ?? ''] ?? []);
};
