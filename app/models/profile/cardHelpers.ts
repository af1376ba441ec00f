import { toDate } from '#/config/dates/dateLibrary';
import { images } from '#/config/theme/images';
import {
  CARD_CODES,
  CardNumberPatterns,
  ExtraCardTypes,
  imageRegex,
  type CardKind,
} from '#/models/forms/cards';
import { AIRCRAFT_MODEL_BY_TYPE } from '#/models/trips/aircraftModelByType';
import type { PhoneRecord } from '#/models/trips/PhoneUIModel';

import type { SavedCard, UserProfileCreditCardUIModel } from './savedCards';

const findKind = (
  patterns: Readonly<Record<CardKind, RegExp>>,
  number: string,
): CardKind | undefined =>
  (Object.keys(patterns) as CardKind[]).find((kind) => patterns[kind].test(number));

/** Expects a complete number. */
export const getCardType = (number?: string | null): CardKind | undefined =>
  findKind(CardNumberPatterns, number ?? '');

export const getCardTypeImageKey = (number?: string | null): CardKind | undefined => {
  const kind = findKind(imageRegex, number ?? '');
  return kind === ExtraCardTypes.UATP ? undefined : kind;
};

const PAYMENT_METHOD_ICONS = {
  MASTER: images.PAYMENT_METHOD_MASTER,
  VISA: images.PAYMENT_METHOD_VISA,
  AMEX: images.PAYMENT_METHOD_AMEX,
  CARNET: images.PAYMENT_METHOD_CARNET,
};

export const getPaymentMethodIconSource = (number: string) => {
  const kind = getCardTypeImageKey(number.replace(/ /g, ''));
  return kind && kind in PAYMENT_METHOD_ICONS
    ? PAYMENT_METHOD_ICONS[kind as keyof typeof PAYMENT_METHOD_ICONS]
    : null;
};

/** False for gift cards, which have no type. */
export const isCreditCard = (card: object): card is UserProfileCreditCardUIModel =>
  'cardType' in card;

/** Returns the masked number of a bank card, or the whole number of a gift card. */
export const getCardNumber = (card: SavedCard): string =>
  isCreditCard(card) ? card.maskedCreditCard : card.cardCode;

export const getCardCode = (cardType?: string): string =>
  CARD_CODES[cardType as keyof typeof CARD_CODES] ?? CARD_CODES.CARNET;

export const getPaymentNumberMask = (text: string): string => text.slice(-4);

export const getCardMask = (card: { readonly maskedCreditCard: string }): string =>
  getPaymentNumberMask(card.maskedCreditCard);

/** Converts "2027-03" to "03/27". */
export const formatApiExpDateToCardDate = (date: string): string => {
  const [, year, month] = /^\d{2}(\d{2})-(\d{2})/.exec(date) ?? [];
  return year ? `${month}/${year}` : '';
};

/**
 * Converts "03/27", "03-27" and "0327" to "2027-03". A date in the format of the API stays as it
 * is.
 */
export const formatCardExpDateToApidDate = (date: string): string => {
  const [, month, year] = /^(\d{2})\D?(\d{2})$/.exec(date) ?? [];
  if (!month) return date;
  return `${Number(year) <= 68 ? '20' : '19'}${year}-${month}`;
};

/**
 * A card is valid until the end of its month. `expiryDate` has the format of the API, such as
 * "2027-03".
 */
export const isCardExpired = (expiryDate: string): boolean =>
  expiryDate !== '' && expiryDate < toDate().format('YYYY-MM');

/** Phone number of a card in a form. The form does not show the type, but keeps it. */
interface CardPhone {
  isoCode?: string;
  phoneNumber?: string | number;
  type?: string;
}

export const formatApiPhoneToForm = ({ country, number, type }: PhoneRecord): CardPhone => ({
  isoCode: country,
  phoneNumber: number,
  type,
});

export const formatFormPhoneToApi = ({ isoCode, phoneNumber, type }: CardPhone): PhoneRecord => ({
  country: isoCode,
  number: phoneNumber,
  type,
});

/**
 * Returns ["Dreamliner"] if the text contains the type of one, or an empty list. Bullets separate
 * the types.
 */
export const filterDreamLinerAircrafts = (text: string): string[] => {
  const names = text.split('\u2022').map((type) => AIRCRAFT_MODEL_BY_TYPE[type.trim()]);
  return names.some((name) => name?.includes('Dreamliner')) ? ['Dreamliner'] : [];
};
