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

const mobile = (storeCode: string) => ({ storeCode, posCode: 'MOBILE' });

/** Refusals are shown as the airline words them, in the app's language and not the phone's. */
const getLanguageHeader = () => ({ lang: TranslateManager.getInstance().getLanguage() });

const getUserAgent = (buildNumber: string) =>
  `${DeviceUtils.isAndroid ? 'NorvaneAndroid' : 'NorvaneiOS'}/${device.appVersion} (${buildNumber})`;

/** What the keeper of a remembered password could not open is never sent: the member types it again. */
async function decryptSavedPassword(password: string): Promise<string> {
  if (!isCipherText(password)) return password;
  const opened = await decrypt(password);
  if (!opened) throw { code: '500010', msg: 'The remembered password cannot be read' };
  return opened;
}

/** Takes a typed password as well as a remembered one. */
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
    { params: mobile(storeCode), headers },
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
    { params: mobile(storeCode), headers: { deviceToken } },
    { _meta: { class: 'UserProfileSignOutRequest' }, userToken },
    (record) =>
      new UserProfileSignOutResponse(UserProfileSignOutResponseTransformer.fromAPIModel(record)),
  );

/** What opens the member's page on the programme's site: a code that works once, or the token where there are none. */
export const retrieveSiteCode = (storeCode: string, userToken: string): Promise<string> =>
  RavlinManager.post(
    V2,
    PROFILE,
    'userProfileSiteCodeV2',
    { params: mobile(storeCode), headers: getDataEditionHeaders(userToken) },
    { _meta: { class: 'UserProfileSiteCodeRequest' } },
    (record) => String(record.get('code') ?? ''),
  ).catch((failure: ApiFailure) => {
    if (failure.code === IncidentCodes.ROUTE_NOT_FOUND) return userToken;
    throw failure;
  });

/** The fields of the registration form, as it sends them. */
export type SignUpFields = Readonly<Record<string, unknown>>;

export const signUpUserProfile = (storeCode: string, fields: SignUpFields) =>
  RavlinManager.post(
    V2,
    PROFILE,
    'userProfileCreateAccountV2',
    {
      params: {
        ...mobile(storeCode),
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
    { params: mobile(storeCode), headers: getLanguageHeader() },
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
    { params: mobile(storeCode), headers: getDataEditionHeaders(userToken) },
    UserProfileEditAccountRequestTransformer.toAPIModel(account),
    (record) => {
      // The profile may be missing here, so only the code tells a refusal from a success.
      if (record.get('code')) throw record._data;
      return new UserProfileEditAccountResponse(
        UserProfileEditAccountResponseTransformer.fromAPIModel(record),
      );
    },
  );
