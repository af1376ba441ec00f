import { isCreditCard } from '#/models/profile/cardHelpers';
import type { SavedCard } from '#/models/profile/savedCards';
import type { PaymentEntry } from '#/store/payment/paymentEntry';

import { isValidSecurityCode } from './SecurityCodeInput';

/** Returns undefined until the security code of a credit card is valid. */
export const toSavedCardEntry = (
  card: SavedCard,
  securityCode: string,
): Extract<PaymentEntry, { kind: 'saved-card' | 'gift-card' }> | undefined => {
  if (!isCreditCard(card)) {
    const { cardCode, expiryDate, email } = card;
    return { kind: 'gift-card', cardCode, expiryDate, email, isSaved: true };
  }
  return isValidSecurityCode(securityCode, card.cardType)
    ? { kind: 'saved-card', card, securityCode }
    : undefined;
};
