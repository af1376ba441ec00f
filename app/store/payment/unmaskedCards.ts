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

/** A card that was typed to pay, in whole. */
export type UnmaskedCard = Extract<PaymentEntry, { kind: 'new-card' | 'gift-card' }>;

/**
 * Numbers and codes of the cards typed for a booking, by what the store holds of the card: as much as is drawn.
 * When that leaves the store, nothing leads here any more.
 */
const unmaskedCards = new WeakMap<SavedCard, UnmaskedCard>();

const mask = (number: string): string => `XXXXXXXXXXXX${getPaymentNumberMask(number)}`;

/** What the store may hold of a typed card, with the id of the one it corrects. `getUnmaskedCard` answers the rest. */
export const toMaskedCard = (typed: UnmaskedCard, id = 0): SavedCard => {
  const drawn =
    typed.kind === 'gift-card'
      ? new UserProfileGiftCardUIModel({
          id,
          cardCode: mask(typed.cardCode),
          expiryDate: formatCardExpDateToApidDate(typed.expiryDate),
        })
      : new UserProfileCreditCardUIModel({
          id,
          cardType: typed.card.cardType,
          cardCode: getCardCode(typed.card.cardType),
          expiryDate: formatCardExpDateToApidDate(typed.card.expiryDate),
          maskedCreditCard: mask(typed.card.ccNumber),
        });
  unmaskedCards.set(drawn, typed);
  return drawn;
};

export const getUnmaskedCard = (card: SavedCard | undefined): UnmaskedCard | undefined =>
  card && unmaskedCards.get(card);

/** A bank has refused the card: perhaps its code was wrong. */
export const clearSecurityCode = (card: SavedCard): void => {
  const typed = getUnmaskedCard(card);
  if (typed?.kind !== 'new-card') return;
  unmaskedCards.set(card, { ...typed, card: { ...typed.card, cvc: '' } });
};
