export const CardTypes = {
  MASTER: 'MASTER',
  VISA: 'VISA',
  AMEX: 'AMEX',
  CARNET: 'CARNET',
  UATP: 'UATP',
  CREDIT_CARD: 'CREDIT_CARD',
} as const;

export const ExtraCardTypes = { MCO: 'MCO', UATP: 'UATP' } as const;

export const CARD_CODES = { AMEX: 'AX', VISA: 'BA', MASTER: 'IK', CARNET: 'CA' } as const;

export type CardKind = 'MASTER' | 'VISA' | 'AMEX' | 'CARNET' | 'MCO' | 'UATP';

/** For complete numbers, digits only. The first pattern that matches determines the type. */
export const CardNumberPatterns: Record<CardKind, RegExp> = {
  MASTER: /(5[1-5][0-9]{14}|2[2-7][0-9]{14})$/i,
  VISA: /^4[0-9]{12}(?:[0-9]{3})?$/i,
  AMEX: /^3[47][0-9]{13}$/i,
  CARNET: /^506[1-4][0-9]{12}$/i,
  MCO: /[0-9]{16}/i,
  UATP: /^[0-9]{15}$/i,
};

/** For the first digits of a number, to show the brand's image while the user is still typing. */
export const imageRegex: Record<CardKind, RegExp> = {
  MASTER: /^(2[3-7]|22[2-9]|5[1-5])/i,
  VISA: /^4/i,
  AMEX: /^3[47][0-9]/i,
  CARNET: /^506[1-4][0-9]/i,
  MCO: /[0-9]/i,
  UATP: /^[0-9]/i,
};

/** The last digit of a card number is a checksum, which reveals most typing and reading errors. */
export const passesLuhnCheck = (digits: string): boolean => {
  const sum = [...digits].reduce((total, digit, index) => {
    const value = Number(digit) * ((digits.length - index) % 2 === 0 ? 2 : 1);
    return total + (value > 9 ? value - 9 : value);
  }, 0);
  return sum % 10 === 0;
};

export const walletCountries: readonly string[] = ['MX', 'US'];
