import type { BaseModel } from '#/models/base/BaseModel';
import { UserProfilePassengerTransformer } from '#/models/profile/UserProfilePassengerTransformer';
import { type UserProfilePassengerUIModel } from '#/models/profile/UserProfilePassengerUIModel';
import {
  UserProfileCreditCardTransformer,
  UserProfileGiftCardTransformer,
} from '#/models/profile/savedCardTransformers';
import {
  type UserProfileCreditCardUIModel,
  type UserProfileGiftCardUIModel,
} from '#/models/profile/savedCards';
import { UserProfileResponseTransformer } from '#/models/profile/profileResponseTransformers';
import {
  MyTripsProfileResponseUIModel,
  UserProfileAddCreditCardResponse,
  UserProfileAddGiftCardResponse,
  UserProfilePassengerResponse,
  UserProfileRemoveCreditCardResponse,
  UserProfileRemoveGiftCardResponse,
  UserProfileUpdateCreditCardResponse,
  UserProfileUpdateGiftCardResponse,
} from '#/models/profile/profileResponses';

import { ApiVersionEnum, ServiceTypeEnum } from '../apiEnums';
import { getChangeCount, fetchLatest } from '../promiseCallDebounce';
import { RavlinManager } from '../ravlin/RavlinManager';
import { getDataEditionHeaders } from './memberHeaders';

const { V2 } = ApiVersionEnum;
const { PROFILE } = ServiceTypeEnum;

type ProfileResponse = ReturnType<typeof UserProfileResponseTransformer.fromAPIModel>;

/** Every change of a member's cards, travellers and trips answers the whole profile anew. */
const build =
  <Answer>(Response: new (answer: ProfileResponse) => Answer) =>
  (record: BaseModel) =>
    new Response(UserProfileResponseTransformer.fromAPIModel(record));

const memberOptions = (storeCode: string, userToken: string, extra?: Record<string, unknown>) => ({
  params: { storeCode, posCode: 'MOBILE', ...extra },
  headers: getDataEditionHeaders(userToken),
});

export const addUserProfileCreditCard = (
  storeCode: string,
  card: UserProfileCreditCardUIModel,
  userToken: string,
) =>
  RavlinManager.post(
    V2,
    PROFILE,
    'userProfileAddCreditCardV2',
    memberOptions(storeCode, userToken),
    {
      _meta: { class: 'UserProfileAddCreditCardRequest' },
      creditCard: UserProfileCreditCardTransformer.toAPIModel(card),
    },
    build(UserProfileAddCreditCardResponse),
  );

export const updateUserProfileCreditCard = (
  storeCode: string,
  card: UserProfileCreditCardUIModel,
  userToken: string,
) =>
  RavlinManager.put(
    V2,
    PROFILE,
    'userProfileUpdateCreditCardV2',
    memberOptions(storeCode, userToken, { cardID: card.id }),
    {
      _meta: { class: 'UserProfileUpdateCreditCardRequest' },
      creditCard: UserProfileCreditCardTransformer.toUpdateAPIModel(card),
    },
    build(UserProfileUpdateCreditCardResponse),
  );

export const removeUserProfileCreditCard = (
  storeCode: string,
  card: UserProfileCreditCardUIModel,
  userToken: string,
) =>
  RavlinManager.put(
    V2,
    PROFILE,
    'userProfileRemoveCreditCardV2',
    memberOptions(storeCode, userToken, { cardID: card.id }),
    { _meta: { class: 'UserProfileRemoveCreditCardRequest' } },
    build(UserProfileRemoveCreditCardResponse),
  );

export const addUserProfileGiftCard = (
  storeCode: string,
  giftCard: UserProfileGiftCardUIModel,
  userToken: string,
) =>
  RavlinManager.post(
    V2,
    PROFILE,
    'userProfileAddGiftCardV2',
    memberOptions(storeCode, userToken),
    {
      _meta: { class: 'UserProfileAddGiftCardRequest' },
      giftCard: UserProfileGiftCardTransformer.toAPIModel(giftCard),
    },
    build(UserProfileAddGiftCardResponse),
  );

export const updateUserProfileGiftCard = (
  storeCode: string,
  giftCard: UserProfileGiftCardUIModel,
  userToken: string,
) =>
  RavlinManager.put(
    V2,
    PROFILE,
    'userProfileUpdateGiftCardV2',
    memberOptions(storeCode, userToken, { giftCardId: giftCard.id }),
    {
      _meta: { class: 'UserProfileUpdateGiftCardRequest' },
      giftCard: UserProfileGiftCardTransformer.toAPIModel(giftCard),
    },
    build(UserProfileUpdateGiftCardResponse),
  );

export const removeUserProfileGiftCard = (
  storeCode: string,
  giftCard: UserProfileGiftCardUIModel,
  userToken: string,
) =>
  RavlinManager.put(
    V2,
    PROFILE,
    'userProfileRemoveGiftCardV2',
    memberOptions(storeCode, userToken, { giftCardId: giftCard.id }),
    { _meta: { class: 'UserProfileRemoveGiftCardRequest' } },
    build(UserProfileRemoveGiftCardResponse),
  );

export const addUserProfileTraveler = (
  storeCode: string,
  traveler: UserProfilePassengerUIModel,
  userToken: string,
) =>
  RavlinManager.post(
    V2,
    PROFILE,
    'userProfileAddTravelerV2',
    memberOptions(storeCode, userToken),
    UserProfilePassengerTransformer.toAPIModel(traveler, 'UserProfileAddTravelerRequest'),
    build(UserProfilePassengerResponse),
  );

/** The API finds a traveller by the nickname that it had before the change. */
export const updateUserProfileTraveler = (
  storeCode: string,
  nickname: string,
  traveler: UserProfilePassengerUIModel,
  userToken: string,
) =>
  RavlinManager.put(
    V2,
    PROFILE,
    'userProfileUpdateTravelerV2',
    memberOptions(storeCode, userToken, { nickname }),
    {
      ...UserProfilePassengerTransformer.toAPIModel(traveler, 'UserProfileUpdateTravelerRequest'),
      action: traveler.action,
    },
    build(UserProfilePassengerResponse),
  );

export const removeUserProfileTraveler = (
  storeCode: string,
  traveler: UserProfilePassengerUIModel,
  userToken: string,
) =>
  RavlinManager.put(
    V2,
    PROFILE,
    'userProfileRemoveTravelerV2',
    memberOptions(storeCode, userToken, { nickname: traveler.nickname }),
    { _meta: { class: 'UserProfileRemoveTravelerRequest' } },
    build(UserProfilePassengerResponse),
  );

/** Trips that are not on the list leave the device, so a missing list must not pass for an empty one. */
const parseMyTrips = (record: BaseModel) => {
  record.requireRecord('userProfile.myTrips');
  return build(MyTripsProfileResponseUIModel)(record);
};

/** How often a trip was put on the list or taken off it. The trip itself is as before, and is not read again for that. */
let listChanges = 0;
const noteListChange = () => {
  listChanges += 1;
};

export const retrieveUserProfileMyTrips = (userToken: string, deviceToken?: string) =>
  fetchLatest(
    () =>
      RavlinManager.get(
        V2,
        PROFILE,
        'myTripsListV2',
        { headers: { ...getDataEditionHeaders(userToken), deviceToken } },
        parseMyTrips,
      ),
    () => getChangeCount() + listChanges,
  );

const RAVLIN_JSON = { 'Content-Type': 'application/ravlin+json' };

export const addMyTripsFlight = (
  deviceToken: string,
  userToken: string,
  lastName: string,
  ffPrincipal: string,
  pnr: string,
  language: string,
  storeCode: string,
  osName: string,
) =>
  RavlinManager.post(
    V2,
    PROFILE,
    'addTripInProfileV2',
    {
      params: { language, storeCode, posCode: 'MOBILE' },
      headers: {
        ...RAVLIN_JSON,
        ...getDataEditionHeaders(userToken),
        deviceToken,
        applicationLanguage: language,
        osName,
      },
    },
    { lastName, ffPrincipal, pnr },
    parseMyTrips,
  ).finally(noteListChange);

export const removeMyTripsFLight = (
  deviceId: string,
  userToken: string,
  ffPrincipal: string,
  pnr: string,
) =>
  RavlinManager.post(
    V2,
    PROFILE,
    'deleteTripV2',
    {
      params: { posCode: 'MOBILE' },
      headers: { ...RAVLIN_JSON, ...getDataEditionHeaders(userToken), deviceId },
    },
    { ffPrincipal, pnr },
    parseMyTrips,
  ).finally(noteListChange);
