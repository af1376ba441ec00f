/** The networks of co-branded cards. */
export const CardTypesEnum = { VISA: 'VISA', AMEX: 'AMEX' } as const;

/** The cards of a member: those of the banks, and the membership's own under its old and new name. */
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

/** What each card that opens the lounge says of it, as the key of a text. */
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

/** A card that a bank issues with the airline. */
export interface BankCard {
  code: CobrandCard;
  cardType: keyof typeof CardTypesEnum;
  cardTier: string;
  /** As analytics know it. */
  trackingName: string;
}

/** The cards of the banks by their codes. */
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

/** The bank cards among those of a member, in the member's order. */
export const getCobrandedCardsList = (cards: readonly { code?: string }[]): BankCard[] =>
  cards.flatMap(({ code }) => cardTypeTierList[code ?? ''] ?? []);
