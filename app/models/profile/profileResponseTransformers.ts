import type { BaseModel } from '#/models/base/BaseModel';
import { readFields } from '#/models/trips/transformers/readFields';
import { readWarnings } from '#/models/trips/transformers/WarningTransformer';

import type { PasswordRecoveryRecord, SignInRecord, SignUpRecord } from './profileResponses';
import { UserProfileTransformer } from './UserProfileTransformer';

/** Reads every answer that carries the profile as it is after the operation. */
export const UserProfileResponseTransformer = {
  fromAPIModel: (answer: BaseModel) => ({
    userProfile: UserProfileTransformer.fromAPIModel(answer.requireRecord('userProfile')),
    warnings: readWarnings(answer),
  }),
};

export const UserProfileSignInResponseTransformer = {
  fromAPIModel: (answer: BaseModel): SignInRecord => ({
    userToken: answer.get<string>('userToken'),
    ...UserProfileResponseTransformer.fromAPIModel(answer),
  }),
};

export const UserProfileSignOutResponseTransformer = {
  fromAPIModel: (answer: BaseModel) => ({ warnings: readWarnings(answer) }),
};

export const UserProfileSignUpResponseTransformer = {
  fromAPIModel: (answer: BaseModel): SignUpRecord =>
    readFields<SignUpRecord>(answer, [
      'isSuccess',
      'accountNumber',
      'errorCode',
      'description',
      'errorDescription',
      'addedToCampaign',
    ]),
};

export const UserProfilePasswordRecoveryResponseTransformer = {
  fromAPIModel: (answer: BaseModel): PasswordRecoveryRecord => ({
    ...readFields<PasswordRecoveryRecord>(answer, ['maskedEmail', 'isSuccess', 'errorDescription']),
    warnings: readWarnings(answer),
  }),
};

export const UserProfileEditAccountResponseTransformer = {
  fromAPIModel: (answer: BaseModel) => {
    const userProfile = answer.record('userProfile');
    return {
      ...(userProfile && { userProfile: UserProfileTransformer.fromAPIModel(userProfile) }),
      warnings: readWarnings(answer),
    };
  },
};
