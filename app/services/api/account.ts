import { DeviceUtils } from '#/config/DeviceUtils';
import TranslateManager from '#/config/TranslateManager';
import { UserProfileEditAccountRequestTransformer } from '#/models/profile/UserProfileEditAccountRequestTransformer';
import { type UserProfileEditAccountUIModel } from '#/models/profile/UserProfileEditAccountUIModel';
import {
  UserProfileEditAccountResponseTransformer,
  UserProfilePasswordRecoveryResponseTransformer,
  UserProfileSignInResponseTransformer,
  UserProfileSignOutResponseTransformer,
  UserProfileSignUpResponseTransformer,
} from '#/models/profile/profileResponseTransformers';
import {
  UserProfileEditAccountResponse,
  UserProfilePasswordRecoveryResponse,
  UserProfileSignInResponse,
  UserProfileSignOutResponse,
  UserProfileSignUpResponse,
} from '#/models/profile/profileResponses';
import { device } from '#/platform/device';

import { ApiVersionEnum, ServiceTypeEnum } from '../apiEnums';
import { type ApiFailure, IncidentCodes } from '../incidents';
import { decrypt, isCipherText } from '../passwordCipher';
import { RavlinManager } from '../ravlin/RavlinManager';
import { getDataEditionHeaders } from './memberHeaders';

const { V2 } = ApiVersionEnum;
const { PROFILE } = ServiceTypeEnum;

const getMobileParams = (storeCode: string) => ({ storeCode, posCode: 'MOBILE' });

/**
 * The server's reasons for a rejection are shown to the user, so they have to be in the language of
 * the app, not in that of the phone.
 */
const getLanguageHeader = () => ({ lang: TranslateManager.getInstance().getLanguage() });

const getUserAgent = (buildNumber: string) =>
  `${DeviceUtils.isAndroid ? 'NorvaneAndroid' : 'NorvaneiOS'}/${device.appVersion} (${buildNumber})`;

/**
 * If this device cannot decrypt a saved password, no request is sent, and the member has to enter
 * it again.
 */
async function decryptSavedPassword(password: string): Promise<string> {
  if (!isCipherText(password)) return password;
  const decrypted = await decrypt(password);
  if (!decrypted) throw { code: '500010', msg: 'The remembered password cannot be read' };
  return decrypted;
}

export const signInUserProfile = async (
  storeCode: string,
  account: string,
  password: string,
  _remember?: boolean,
  osName?: string,
  lang?: string,
  deviceToken?: string,
  pos?: string,
  sensorData?: string,
  buildNumber: string = device.buildNumber,
): Promise<UserProfileSignInResponse> => {
  const isEmail = account.includes('@');
  const body = {
    _meta: { class: 'UserProfileSignInRequest' },
    riviDidazoNumber: isEmail ? '' : account,
    email: isEmail ? account : '',
    password: await decryptSavedPassword(password),
  };
  const headers = {
    store: storeCode,
    pos,
    osName,
    lang,
    applicationLanguage: lang,
    deviceToken,
    'User-Agent': getUserAgent(buildNumber),
    'X-acf-sensor-data': sensorData,
  };
  return RavlinManager.post(
    V2,
    PROFILE,
    'userProfileSignInV2',
    { params: getMobileParams(storeCode), headers },
    body,
    (record) =>
      new UserProfileSignInResponse(UserProfileSignInResponseTransformer.fromAPIModel(record)),
  );
};

export const signOutUserProfile = (storeCode: string, userToken: string, deviceToken?: string) =>
  RavlinManager.post(
    V2,
    PROFILE,
    'userProfileSignOutV2',
    { params: getMobileParams(storeCode), headers: { deviceToken }, canBeEmpty: true },
    { _meta: { class: 'UserProfileSignOutRequest' }, userToken },
    (record) =>
      new UserProfileSignOutResponse(UserProfileSignOutResponseTransformer.fromAPIModel(record)),
  );

/**
 * Returns a code that opens the member's page on the loyalty program's website once. If the server
 * has no such codes, returns the token instead.
 */
export const retrieveSiteCode = (storeCode: string, userToken: string): Promise<string> =>
  RavlinManager.post(
    V2,
    PROFILE,
    'userProfileSiteCodeV2',
    { params: getMobileParams(storeCode), headers: getDataEditionHeaders(userToken) },
    { _meta: { class: 'UserProfileSiteCodeRequest' } },
    (record) => String(record.get('code') ?? ''),
  ).catch((failure: ApiFailure) => {
    if (failure.code === IncidentCodes.ROUTE_NOT_FOUND) return userToken;
    throw failure;
  });

export type SignUpFields = Readonly<Record<string, unknown>>;

export const signUpUserProfile = (storeCode: string, fields: SignUpFields) =>
  RavlinManager.post(
    V2,
    PROFILE,
    'userProfileCreateAccountV2',
    {
      params: {
        ...getMobileParams(storeCode),
        utm_source: 'app_qv',
        utm_medium: 'profile',
        utm_campaign: 'registro',
      },
      headers: getLanguageHeader(),
    },
    { _meta: { class: 'UserProfileCreateAccountRequest' }, ...fields },
    (record) =>
      new UserProfileSignUpResponse(UserProfileSignUpResponseTransformer.fromAPIModel(record)),
  );

export const passwordRecoveryUserProfile = (storeCode: string, activeCardNumber: string) =>
  RavlinManager.post(
    V2,
    PROFILE,
    'userProfilePasswordRecoveryV2',
    { params: getMobileParams(storeCode), headers: getLanguageHeader() },
    { _meta: { class: 'UserProfilePasswordRecoveryRequest' }, activeCardNumber },
    (record) =>
      new UserProfilePasswordRecoveryResponse(
        UserProfilePasswordRecoveryResponseTransformer.fromAPIModel(record),
      ),
  );

export const userProfileEditAccount = (
  storeCode: string,
  account: UserProfileEditAccountUIModel,
  userToken: string,
) =>
  RavlinManager.post(
    V2,
    PROFILE,
    'userProfileEditAccountV2',
    {
      params: getMobileParams(storeCode),
      headers: getDataEditionHeaders(userToken),
      canBeEmpty: true,
    },
    UserProfileEditAccountRequestTransformer.toAPIModel(account),
    (record) => {
      // Successful responses may lack the profile, too, so only `code` marks a rejection.
      if (record.get('code')) throw record._data;
      return new UserProfileEditAccountResponse(
        UserProfileEditAccountResponseTransformer.fromAPIModel(record),
      );
    },
  );
