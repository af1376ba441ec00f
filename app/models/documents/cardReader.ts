import { passesLuhnCheck } from '#/models/forms/cards';
import { getDigits } from '#/models/forms/getDigits';
import { getCardType } from '#/models/profile/cardHelpers';

export interface ScannedCard {
  cardNumber: string;
  /** 1 to 12, or 0 if no expiry date was found. */
  expiryMonth: number;
  /** Four digits, or 0 if no expiry date was found. */
  expiryYear: number;
  cardholderName: string;
}

// iPhones with an older iOS do not support lookbehind in regular expressions. So the character
// before a number is part of the match.

/**
 * 16 digits in groups of four, or 15 digits in groups of 4, 6 and 5. The groups can be on one line
 * or on several.
 */
const NUMBERS = /(?:^|[^\d ]|\D )(?:\d{4}\s*\d{4}\s*\d{4}\s*\d{4}|\d{4}\s*\d{6}\s*\d{5})(?! ?\d)/g;
const EXPIRIES = /(?:^|\D)(0[1-9]|1[0-2])\s*\/\s*(?:20)?(\d{2})(?!\d)/g;
const NAME = /^[A-ZÁÉÍÓÚÜÑ'-]+(?: [A-ZÁÉÍÓÚÜÑ'-]+){1,5}$/;
const NON_NAME_WORDS =
  /\b(BAN[CK]O?|CARD|TARJETA|CR[EÉ]DITO?|D[EÉ]BITO?|VISA|EXPRESS|GOLD|ORO|PLATINUM|BLACK|MEMBER|SINCE|VALID[AO]?|THRU|HASTA|DESDE|FROM|MONTH|YEAR|MES|EXPIR\w+|VENCE|GOOD)\b/;

const isBankCard = (number: string): boolean =>
  passesLuhnCheck(number) && !['MCO', 'UATP', undefined].includes(getCardType(number));

/** Returns the latest date, because some cards also show the date from which they are valid. */
const findExpiry = (text: string) => {
  const [latest = 0] = [...text.matchAll(EXPIRIES)]
    .map(([, month, year]) => (2000 + Number(year)) * 100 + Number(month))
    .sort((first, second) => second - first);
  return { expiryMonth: latest % 100, expiryYear: Math.floor(latest / 100) };
};

/**
 * Returns the card whose number is in the texts of an image, or null. Does not read the security
 * code.
 */
const readCard = (texts: readonly string[]): ScannedCard | null => {
  const lines = texts.flatMap((text) => text.split('\n')).map((line) => line.trim());
  const text = lines.join('\n');
  // The expiry date can be next to the number, or next to one of its groups.
  const cardNumber = text.replace(EXPIRIES, '\n').match(NUMBERS)?.map(getDigits).find(isBankCard);
  if (!cardNumber) return null;
  // The name of the cardholder is below the number, and below the names of the bank and the card.
  const cardholderName =
    lines.findLast((line) => NAME.test(line) && !NON_NAME_WORDS.test(line)) ?? '';
  return { cardNumber, ...findExpiry(text), cardholderName };
};

/**
 * After this many images, return the number without expiry and name: some cards have them on the
 * other side.
 */
const MAX_IMAGES = 6;

/**
 * Returns a function that takes the texts of one image after the other. It returns the card once
 * two images have the same number and all data is found, or after `MAX_IMAGES`.
 */
export const createCardReader = () => {
  let card: ScannedCard | null = null;
  let imageCount = 0;
  return (texts: readonly string[]): ScannedCard | null => {
    const reading = readCard(texts);
    if (!reading) return null;
    const previous = card?.cardNumber === reading.cardNumber ? card : null;
    imageCount = previous ? imageCount + 1 : 1;
    const { expiryMonth, expiryYear } = reading.expiryMonth ? reading : (previous ?? reading);
    const cardholderName = reading.cardholderName || (previous?.cardholderName ?? '');
    card = { ...reading, expiryMonth, expiryYear, cardholderName };
    const isComplete = expiryMonth > 0 && cardholderName !== '';
    return imageCount >= (isComplete ? 2 : MAX_IMAGES) ? card : null;
  };
};
