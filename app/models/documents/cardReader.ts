import { getCardType } from '#/models/profile/cardHelpers';

/** What a form takes from the front of a payment card. */
export interface ScannedCard {
  /** Digits only. */
  cardNumber: string;
  /** 1 to 12; 0 when no expiry was read. */
  expiryMonth: number;
  /** Four digits; 0 when no expiry was read. */
  expiryYear: number;
  /** Empty when none was read. */
  cardholderName: string;
}

// iPhones with an older system cannot look behind a match: what stands before it is part of it.

/** 16 digits in fours or 15 in 4, 6 and 5, side by side or one group below the other. */
const NUMBERS = /(?:^|[^\d ]|\D )(?:\d{4}\s*\d{4}\s*\d{4}\s*\d{4}|\d{4}\s*\d{6}\s*\d{5})(?! ?\d)/g;
const EXPIRIES = /(?:^|\D)(0[1-9]|1[0-2])\s*\/\s*(?:20)?(\d{2})(?!\d)/g;
const NAME = /^[A-ZÁÉÍÓÚÜÑ'-]+(?: [A-ZÁÉÍÓÚÜÑ'-]+){1,5}$/;
/** What else stands on cards in capitals. */
const NON_NAME_WORDS =
  /\b(BAN[CK]O?|CARD|TARJETA|CR[EÉ]DITO?|D[EÉ]BITO?|VISA|EXPRESS|GOLD|ORO|PLATINUM|BLACK|MEMBER|SINCE|VALID[AO]?|THRU|HASTA|DESDE|FROM|MONTH|YEAR|MES|EXPIR\w+|VENCE|GOOD)\b/;

/** Its last digit follows from the others, so a number in which one was misread is none. */
const passesLuhnCheck = (number: string): boolean => {
  const sum = [...number].reverse().reduce((total, digit, index) => {
    const value = Number(digit) * (index % 2 === 0 ? 1 : 2);
    return total + (value > 9 ? value - 9 : value);
  }, 0);
  return sum % 10 === 0;
};

const isBankCard = (number: string): boolean =>
  passesLuhnCheck(number) && !['MCO', 'UATP', undefined].includes(getCardType(number));

/** The later one, where a card also tells since when it is valid. */
const findExpiry = (text: string) => {
  const [latest = 0] = [...text.matchAll(EXPIRIES)]
    .map(([, month, year]) => (2000 + Number(year)) * 100 + Number(month))
    .sort((one, other) => other - one);
  return { expiryMonth: latest % 100, expiryYear: Math.floor(latest / 100) };
};

/** The card whose number stands among these texts of a picture, or null. Its security code is left alone. */
const readCard = (texts: readonly string[]): ScannedCard | null => {
  const lines = texts.flatMap((text) => text.split('\n')).map((line) => line.trim());
  const text = lines.join('\n');
  // The expiry may stand beside the number, or beside one of its groups.
  const cardNumber = text
    .replace(EXPIRIES, '\n')
    .match(NUMBERS)
    ?.map((number) => number.replace(/\D/g, ''))
    .find(isBankCard);
  if (!cardNumber) return null;
  // The holder stands below the number, and below the names of the bank and the card.
  const cardholderName =
    lines.findLast((line) => NAME.test(line) && !NON_NAME_WORDS.test(line)) ?? '';
  return { cardNumber, ...findExpiry(text), cardholderName };
};

/** So many pictures show the number, and what they don't show of expiry and name is not on this side. */
const MAX_IMAGES = 6;

/** Reads one picture after the other. Answers once two agree on the number, and the rest is known or not to be had. */
export const createCardReader = () => {
  let card: ScannedCard | null = null;
  let pictures = 0;
  return (texts: readonly string[]): ScannedCard | null => {
    const reading = readCard(texts);
    if (!reading) return null;
    const earlier = card?.cardNumber === reading.cardNumber ? card : null;
    pictures = earlier ? pictures + 1 : 1;
    const { expiryMonth, expiryYear } = reading.expiryMonth ? reading : (earlier ?? reading);
    const cardholderName = reading.cardholderName || (earlier?.cardholderName ?? '');
    card = { ...reading, expiryMonth, expiryYear, cardholderName };
    const isWhole = expiryMonth > 0 && cardholderName !== '';
    return pictures >= (isWhole ? 2 : MAX_IMAGES) ? card : null;
  };
};
