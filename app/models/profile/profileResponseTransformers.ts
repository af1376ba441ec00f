import type { BaseModel } from '#/models/base/BaseModel';
import { readFields } from '#/models/trips/transformers/readFields';
import { readWarnings } from '#/models/trips/transformers/WarningTransformer';

import type { PasswordRecoveryRecord, SignInRecord, SignUpRecord } from './profileResponses';
import { UserProfileTransformer } from './UserProfileTransformer';

export const UserProfileResponseTransformer = {
  fromAPIModel: (response: BaseModel) => ({
    userProfile: UserProfileTransformer.fromAPIModel(response.requireRecord('userProfile')),
    warnings: readWarnings(response),
  }),
};

export const UserProfileSignInResponseTransformer = {
  fromAPIModel: (response: BaseModel): SignInRecord => ({
    userToken: response.get<string>('userToken'),
    ...UserProfileResponseTransformer.fromAPIModel(response),
  }),
};

export const UserProfileSignOutResponseTransformer = {
  fromAPIModel: (response: BaseModel) => ({ warnings: readWarnings(response) }),
};

export const UserProfileSignUpResponseTransformer = {
  fromAPIModel: (response: BaseModel): SignUpRecord =>
    readFields<SignUpRecord>(response, [
      'isSuccess',
      'accountNumber',
      'errorCode',
      'description',
      'errorDescription',
      'addedToCampaign',
    ]),
};

export const UserProfilePasswordRecoveryResponseTransformer = {
  fromAPIModel: (response: BaseModel): PasswordRecoveryRecord => ({
    ...readFields<PasswordRecoveryRecord>(response, [
      'maskedEmail',
      'isSuccess',
      'errorDescription',
    ]),
    warnings: readWarnings(response),
  }),
};

export const UserProfileEditAccountResponseTransformer = {
  fromAPIModel: (response: BaseModel) => {
    const userProfile = response.record('userProfile');
    return {
      ...(userProfile && { userProfile: UserProfileTransformer.fromAPIModel(userProfile) }),
      warnings: readWarnings(response),
    };
  },
};
