import { CardActionTitles } from '#/models/forms/cardActionTitles';
import type { FormValues } from '#/models/forms/valuePath';
import { formatFormPhoneToApi } from '#/models/profile/cardHelpers';
import {
  UserProfileCreditCardUIModel,
  UserProfileGiftCardUIModel,
} from '#/models/profile/savedCards';
import { addUserProfileCreditCard, addUserProfileGiftCard } from '#/store/api/memberActions';
import { changeProfile } from '#/store/changeProfile';
import { TrackingActions } from '#/store/tracking/TrackingActions';

/** Puts what the credit-card form holds into the member's wallet. */
export const saveCreditCard = ({ phone, ...values }: FormValues) => {
  const card = new UserProfileCreditCardUIModel({
    ...values,
    phone: formatFormPhoneToApi({ ...(phone as object) }),
  });
  return changeProfile({
    request: ({ storefront, userToken }) => addUserProfileCreditCard(storefront, card, userToken),
    onProfile: () =>
      TrackingActions.trackEventProfileAddCard({
        successfulAction: CardActionTitles.ADD_CREDIT_CARD,
        cardName: card.cardType,
      }),
  });
};

/** Puts what the gift-card form holds into the member's wallet. */
export const saveGiftCard = (values: FormValues) => {
  const card = new UserProfileGiftCardUIModel(values);
  return changeProfile({
    request: ({ storefront, userToken }) => addUserProfileGiftCard(storefront, card, userToken),
    onProfile: () =>
      TrackingActions.trackEventProfileAddCard({
        successfulAction: CardActionTitles.ADD_GIFT_CARD,
        cardName: 'Gift Card',
      }),
  });
};
