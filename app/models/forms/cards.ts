export const CardTypes = {
  MASTER: 'MASTER',
  VISA: 'VISA',
  AMEX: 'AMEX',
  CARNET: 'CARNET',
  UATP: 'UATP',
  CREDIT_CARD: 'CREDIT_CARD',
} as const;

/** Payment kinds beyond the bank cards. */
export const ExtraCardTypes = { MCO: 'MCO', UATP: 'UATP' } as const;

/** The two letters by which card records name a brand. */
export const CARD_CODES = { AMEX: 'AX', VISA: 'BA', MASTER: 'IK', CARNET: 'CA' } as const;

export type CardKind = 'MASTER' | 'VISA' | 'AMEX' | 'CARNET' | 'MCO' | 'UATP';

/** Complete numbers, digits only. The first row that matches names the kind. */
export const CardNumberPatterns: Record<CardKind, RegExp> = {
  MASTER: /(5[1-5][0-9]{14}|2[2-7][0-9]{14})$/i,
  VISA: /^4[0-9]{12}(?:[0-9]{3})?$/i,
  AMEX: /^3[47][0-9]{13}$/i,
  CARNET: /^506[1-4][0-9]{12}$/i,
  MCO: /[0-9]{16}/i,
  UATP: /^[0-9]{15}$/i,
};

/** Beginnings of numbers, enough to choose the brand's picture while the rest is being typed. */
export const imageRegex: Record<CardKind, RegExp> = {
  MASTER: /^(2[3-7]|22[2-9]|5[1-5])/i,
  VISA: /^4/i,
  AMEX: /^3[47][0-9]/i,
  CARNET: /^506[1-4][0-9]/i,
  MCO: /[0-9]/i,
  UATP: /^[0-9]/i,
};

/** The member's wallet takes cards that are billed in these countries. */
export const walletCountries: readonly string[] = ['MX', 'US'];
