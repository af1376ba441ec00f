import { walletCountries } from '#/models/forms/cards';
import { CardActionTitles } from '#/models/forms/cardActionTitles';
import {
  formatApiExpDateToCardDate,
  formatCardExpDateToApidDate,
  formatFormPhoneToApi,
  getCardCode,
} from '#/models/profile/cardHelpers';
import { UserProfileCreditCardUIModel } from '#/models/profile/savedCards';
import { addUserProfileCreditCardSilent } from '#/store/api/memberActions';
import type { AppThunk } from '#/store/asyncActions';
import { changeProfile } from '#/store/profile/changeProfile';
import { TrackingActions } from '#/store/tracking/TrackingActions';

import type { NewCard } from './paymentEntry';

export const saveCardToWallet = ({
  cardHolderName,
  ccNumber,
  cardType,
  email,
  ...card
}: NewCard): AppThunk<Promise<unknown>> => {
  if (!walletCountries.includes(card.billingAddress.country ?? '')) return () => Promise.resolve();
  const savedCard = new UserProfileCreditCardUIModel({
    cardCode: getCardCode(cardType),
    maskedCreditCard: `XXXXXXXXXXXX${ccNumber.slice(-4)}`,
    cardHolderName,
    ccNumber,
    cardType,
    email,
    billingAddress: card.billingAddress,
    expiryDate: formatApiExpDateToCardDate(formatCardExpDateToApidDate(card.expiryDate)),
    phone: formatFormPhoneToApi(card.phone),
  });
  return changeProfile({
    request: ({ storefront, userToken }) =>
      addUserProfileCreditCardSilent(storefront, savedCard, userToken),
    onProfile: () =>
      TrackingActions.trackEventProfileAddCard({
        successfulAction: CardActionTitles.ADD_CREDIT_CARD,
        cardName: cardType,
      }),
  });
};
