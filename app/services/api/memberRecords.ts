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
import { readWarnings } from '#/models/trips/transformers/WarningTransformer';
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

/** Each change of a member's cards, travelers or trips returns the whole profile. */
const createResponseReader =
  <Result>(Response: new (response: ProfileResponse) => Result) =>
  (record: BaseModel) =>
    new Response(UserProfileResponseTransformer.fromAPIModel(record));

interface ProfileChange<Result> {
  params: Record<string, unknown>;
  body: unknown;
  Response: new (response: ProfileResponse) => Result;
}

const changeProfile = <Result>(
  method: 'post' | 'put',
  endpoint: string,
  userToken: string,
  { params, body, Response }: ProfileChange<Result>,
): Promise<Result> =>
  RavlinManager[method](
    V2,
    PROFILE,
    endpoint,
    { params: { posCode: 'MOBILE', ...params }, headers: getDataEditionHeaders(userToken) },
    body,
    (record) => {
      const [warning] = readWarnings(record);
      // Without the profile, nothing was changed, and the warning says why.
      if (warning && !record.record('userProfile')) throw warning;
      return createResponseReader(Response)(record);
    },
  );

export const addUserProfileCreditCard = (
  storeCode: string,
  card: UserProfileCreditCardUIModel,
  userToken: string,
) =>
  changeProfile('post', 'userProfileAddCreditCardV2', userToken, {
    params: { storeCode },
    body: {
      _meta: { class: 'UserProfileAddCreditCardRequest' },
      creditCard: UserProfileCreditCardTransformer.toAPIModel(card),
    },
    Response: UserProfileAddCreditCardResponse,
  });

export const updateUserProfileCreditCard = (
  storeCode: string,
  card: UserProfileCreditCardUIModel,
  userToken: string,
) =>
  changeProfile('put', 'userProfileUpdateCreditCardV2', userToken, {
    params: { storeCode, cardID: card.id },
    body: {
      _meta: { class: 'UserProfileUpdateCreditCardRequest' },
      creditCard: UserProfileCreditCardTransformer.toUpdateAPIModel(card),
    },
    Response: UserProfileUpdateCreditCardResponse,
  });

export const removeUserProfileCreditCard = (
  storeCode: string,
  card: UserProfileCreditCardUIModel,
  userToken: string,
) =>
  changeProfile('put', 'userProfileRemoveCreditCardV2', userToken, {
    params: { storeCode, cardID: card.id },
    body: { _meta: { class: 'UserProfileRemoveCreditCardRequest' } },
    Response: UserProfileRemoveCreditCardResponse,
  });

export const addUserProfileGiftCard = (
  storeCode: string,
  giftCard: UserProfileGiftCardUIModel,
  userToken: string,
) =>
  changeProfile('post', 'userProfileAddGiftCardV2', userToken, {
    params: { storeCode },
    body: {
      _meta: { class: 'UserProfileAddGiftCardRequest' },
      giftCard: UserProfileGiftCardTransformer.toAPIModel(giftCard),
    },
    Response: UserProfileAddGiftCardResponse,
  });

export const updateUserProfileGiftCard = (
  storeCode: string,
  giftCard: UserProfileGiftCardUIModel,
  userToken: string,
) =>
  changeProfile('put', 'userProfileUpdateGiftCardV2', userToken, {
    params: { storeCode, giftCardId: giftCard.id },
    body: {
      _meta: { class: 'UserProfileUpdateGiftCardRequest' },
      giftCard: UserProfileGiftCardTransformer.toAPIModel(giftCard),
    },
    Response: UserProfileUpdateGiftCardResponse,
  });

export const removeUserProfileGiftCard = (
  storeCode: string,
  giftCard: UserProfileGiftCardUIModel,
  userToken: string,
) =>
  changeProfile('put', 'userProfileRemoveGiftCardV2', userToken, {
    params: { storeCode, giftCardId: giftCard.id },
    body: { _meta: { class: 'UserProfileRemoveGiftCardRequest' } },
    Response: UserProfileRemoveGiftCardResponse,
  });

export const addUserProfileTraveler = (
  storeCode: string,
  traveler: UserProfilePassengerUIModel,
  userToken: string,
) =>
  changeProfile('post', 'userProfileAddTravelerV2', userToken, {
    params: { storeCode },
    body: UserProfilePassengerTransformer.toAPIModel(traveler, 'UserProfileAddTravelerRequest'),
    Response: UserProfilePassengerResponse,
  });

/** `nickname` is the one from before the change, by which the API finds the traveler. */
export const updateUserProfileTraveler = (
  storeCode: string,
  nickname: string,
  traveler: UserProfilePassengerUIModel,
  userToken: string,
) =>
  changeProfile('put', 'userProfileUpdateTravelerV2', userToken, {
    params: { storeCode, nickname },
    body: {
      ...UserProfilePassengerTransformer.toAPIModel(traveler, 'UserProfileUpdateTravelerRequest'),
      action: traveler.action,
    },
    Response: UserProfilePassengerResponse,
  });

export const removeUserProfileTraveler = (
  storeCode: string,
  traveler: UserProfilePassengerUIModel,
  userToken: string,
) =>
  changeProfile('put', 'userProfileRemoveTravelerV2', userToken, {
    params: { storeCode, nickname: traveler.nickname },
    body: { _meta: { class: 'UserProfileRemoveTravelerRequest' } },
    Response: UserProfilePassengerResponse,
  });

const parseMyTrips = createResponseReader(MyTripsProfileResponseUIModel);

/**
 * Number of trips added to or removed from the member's list. Such changes make the list outdated,
 * but not the trips themselves.
 */
let listChangeCount = 0;
const countListChange = () => {
  listChangeCount += 1;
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
    () => getChangeCount() + listChangeCount,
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
  ).finally(countListChange);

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
  ).finally(countListChange);
