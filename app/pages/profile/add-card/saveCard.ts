import { CardActionTitles } from '#/models/forms/cardActionTitles';
import type { FormValues } from '#/models/forms/valuePath';
import { formatFormPhoneToApi } from '#/models/profile/cardHelpers';
import {
  UserProfileCreditCardUIModel,
  UserProfileGiftCardUIModel,
} from '#/models/profile/savedCards';
import type { ProfileState } from '#/reducers/profile';
import { addUserProfileCreditCard, addUserProfileGiftCard } from '#/store/api/memberActions';
import { profileActionWithPreLoginIfNecessary } from '#/store/api/signInActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';

/** The member in whose wallet the card goes. */
export type Member = Pick<
  ProfileState,
  'profileData' | 'lastSuccessfulProfileCall' | 'savedLogInData'
> & { storefront: string };

type AddAction = Parameters<typeof profileActionWithPreLoginIfNecessary>[1];

const runAsMember = (
  { profileData, lastSuccessfulProfileCall, savedLogInData, storefront }: Member,
  add: AddAction,
  action: { successfulAction: string; cardName: string },
) =>
  profileActionWithPreLoginIfNecessary(
    lastSuccessfulProfileCall,
    add,
    profileData.userToken ?? '',
    storefront,
    savedLogInData.accountNumber ?? '',
    savedLogInData.password ?? '',
    savedLogInData.remember,
    () => TrackingActions.trackEventProfileAddCard(action),
  );

/** Puts what the credit-card form holds into the member's wallet. */
export const saveCreditCard = (member: Member, { phone, ...values }: FormValues) => {
  const card = new UserProfileCreditCardUIModel({
    ...values,
    phone: formatFormPhoneToApi({ ...(phone as object) }),
  });
  return runAsMember(member, (token) => addUserProfileCreditCard(member.storefront, card, token), {
    successfulAction: CardActionTitles.ADD_CREDIT_CARD,
    cardName: card.cardType,
  });
};

/** Puts what the gift-card form holds into the member's wallet. */
export const saveGiftCard = (member: Member, values: FormValues) => {
  const card = new UserProfileGiftCardUIModel(values);
  return runAsMember(member, (token) => addUserProfileGiftCard(member.storefront, card, token), {
    successfulAction: CardActionTitles.ADD_GIFT_CARD,
    cardName: 'Gift Card',
  });
};
