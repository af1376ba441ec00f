import {
  formatCardExpDateToApidDate,
  getCardCode,
  getPaymentNumberMask,
} from '#/models/profile/cardHelpers';
import {
  type SavedCard,
  UserProfileCreditCardUIModel,
  UserProfileGiftCardUIModel,
} from '#/models/profile/savedCards';

import type { PaymentEntry } from './paymentEntry';

export type UnmaskedCard = Extract<PaymentEntry, { kind: 'new-card' | 'gift-card' }>;

/**
 * The full data of cards that were entered for a booking, by the masked card in the store. An entry
 * disappears with its masked card.
 */
const unmaskedCards = new WeakMap<SavedCard, UnmaskedCard>();

const mask = (number: string): string => `XXXXXXXXXXXX${getPaymentNumberMask(number)}`;

export const toMaskedCard = (enteredCard: UnmaskedCard, id = 0): SavedCard => {
  const maskedCard =
    enteredCard.kind === 'gift-card'
      ? new UserProfileGiftCardUIModel({
          id,
          cardCode: mask(enteredCard.cardCode),
          expiryDate: formatCardExpDateToApidDate(enteredCard.expiryDate),
        })
      : new UserProfileCreditCardUIModel({
          id,
          cardType: enteredCard.card.cardType,
          cardCode: getCardCode(enteredCard.card.cardType),
          expiryDate: formatCardExpDateToApidDate(enteredCard.card.expiryDate),
          maskedCreditCard: mask(enteredCard.card.ccNumber),
        });
  unmaskedCards.set(maskedCard, enteredCard);
  return maskedCard;
};

export const getUnmaskedCard = (card: SavedCard | undefined): UnmaskedCard | undefined =>
  card && unmaskedCards.get(card);

/**
 * Removes the security code after the bank has declined the card, because the code may be wrong.
 */
export const clearSecurityCode = (card: SavedCard): void => {
  const enteredCard = getUnmaskedCard(card);
  if (enteredCard?.kind !== 'new-card') return;
  unmaskedCards.set(card, { ...enteredCard, card: { ...enteredCard.card, cvc: '' } });
};
