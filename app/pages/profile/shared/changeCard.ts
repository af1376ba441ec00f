import { CardActionTitles } from '#/models/forms/cardActionTitles';
import type { FormValues } from '#/models/forms/valuePath';
import { formatFormPhoneToApi, getCardCode } from '#/models/profile/cardHelpers';
import {
  UserProfileCreditCardUIModel,
  UserProfileGiftCardUIModel,
} from '#/models/profile/savedCards';
import {
  addUserProfileCreditCard,
  addUserProfileGiftCard,
  removeUserProfileCreditCard,
  removeUserProfileGiftCard,
  updateUserProfileCreditCard,
  updateUserProfileGiftCard,
} from '#/store/api/memberActions';
import { changeProfile } from '#/store/profile/changeProfile';
import { TrackingActions } from '#/store/tracking/TrackingActions';

export type CardChange = 'add' | 'update' | 'remove';

const creditCardChanges = {
  add: { send: addUserProfileCreditCard, successfulAction: CardActionTitles.ADD_CREDIT_CARD },
  update: {
    send: updateUserProfileCreditCard,
    successfulAction: CardActionTitles.EDIT_CREDIT_CARD,
  },
  remove: {
    send: removeUserProfileCreditCard,
    successfulAction: CardActionTitles.REMOVE_CREDIT_CARD,
  },
};

const giftCardChanges = {
  add: { send: addUserProfileGiftCard, successfulAction: CardActionTitles.ADD_GIFT_CARD },
  update: { send: updateUserProfileGiftCard, successfulAction: CardActionTitles.EDIT_GIFT_CARD },
  remove: { send: removeUserProfileGiftCard, successfulAction: CardActionTitles.REMOVE_GIFT_CARD },
};

export const changeCreditCard = (change: CardChange, { phone, ...values }: FormValues) => {
  const { send, successfulAction } = creditCardChanges[change];
  const entered = new UserProfileCreditCardUIModel({
    ...values,
    phone: formatFormPhoneToApi({ ...(phone as object) }),
  });
  // The form does not set the code of a new card, but payments for a booking need it.
  const card = change === 'add' ? entered.set('cardCode', getCardCode(entered.cardType)) : entered;
  return changeProfile({
    request: ({ storefront, userToken }) => send(storefront, card, userToken),
    needsLatest: change === 'add',
    onProfile: () =>
      TrackingActions.trackEventProfileAddCard({ successfulAction, cardName: card.cardType }),
  });
};

export const changeGiftCard = (change: CardChange, values: FormValues) => {
  const { send, successfulAction } = giftCardChanges[change];
  const card = new UserProfileGiftCardUIModel(values);
  return changeProfile({
    request: ({ storefront, userToken }) => send(storefront, card, userToken),
    needsLatest: change === 'add',
    onProfile: () =>
      TrackingActions.trackEventProfileAddCard({ successfulAction, cardName: 'Gift Card' }),
  });
};
