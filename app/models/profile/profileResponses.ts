import {
  WarningCollectionUIModel,
  toWarnings,
  type WarningRecord,
} from '#/models/trips/WarningCollectionUIModel';

import { UserProfileUIModel, type ProfileRecord } from './UserProfileUIModel';

interface WarningsRecord {
  warnings?: readonly WarningRecord[] | null;
}
interface ProfileResponseRecord extends WarningsRecord {
  userProfile?: ProfileRecord | null;
}

export interface SignInRecord extends ProfileResponseRecord {
  userToken?: string;
}

export class UserProfileSignInResponse {
  readonly userProfile: UserProfileUIModel | null;
  readonly warnings?: WarningCollectionUIModel;
  readonly #userToken?: string;

  constructor({ userToken, userProfile, warnings }: SignInRecord = {}) {
    this.#userToken = userToken;
    this.userProfile = userProfile ? new UserProfileUIModel(userProfile) : null;
    const parsedWarnings = toWarnings(warnings);
    if (parsedWarnings) this.warnings = parsedWarnings;
  }

  /**
   * Token of the member's account. It is private, so that copies, logs and JSON of the response do
   * not contain it.
   */
  get userToken(): string | undefined {
    return this.#userToken;
  }
}

export class UserProfileSignOutResponse {
  readonly warnings?: WarningCollectionUIModel;

  constructor({ warnings }: WarningsRecord = {}) {
    const parsedWarnings = toWarnings(warnings);
    if (parsedWarnings) this.warnings = parsedWarnings;
  }
}

export interface SignUpRecord {
  isSuccess?: boolean;
  accountNumber?: string | number;
  errorCode?: string | number;
  description?: string;
  errorDescription?: string;
  addedToCampaign?: boolean;
}

export class UserProfileSignUpResponse {
  readonly isSuccess: boolean;
  readonly accountNumber?: string | number;
  readonly errorCode?: string | number;
  readonly description: string;
  readonly errorDescription: string;
  readonly addedToCampaign: boolean;

  constructor(response: SignUpRecord = {}) {
    this.isSuccess = response.isSuccess ?? true;
    this.accountNumber = response.accountNumber;
    this.errorCode = response.errorCode;
    this.description = response.description ?? '';
    this.errorDescription = response.errorDescription ?? '';
    this.addedToCampaign = response.addedToCampaign ?? false;
  }
}

export interface PasswordRecoveryRecord extends WarningsRecord {
  maskedEmail?: string;
  isSuccess?: boolean;
  errorDescription?: string;
}

export class UserProfilePasswordRecoveryResponse {
  readonly maskedEmail?: string;
  readonly isSuccess: boolean;
  readonly errorDescription?: string;

  constructor({ maskedEmail, isSuccess, errorDescription }: PasswordRecoveryRecord = {}) {
    this.maskedEmail = maskedEmail;
    this.isSuccess = Boolean(isSuccess);
    this.errorDescription = errorDescription;
  }
}

class ProfileResponse {
  readonly userProfile: UserProfileUIModel;

  constructor({ userProfile }: ProfileResponseRecord = {}) {
    this.userProfile = new UserProfileUIModel(userProfile ?? {});
  }
}

export class UserProfileAddCreditCardResponse extends ProfileResponse {}
export class UserProfileUpdateCreditCardResponse extends ProfileResponse {}
export class UserProfileRemoveCreditCardResponse extends ProfileResponse {}
export class UserProfileAddGiftCardResponse extends ProfileResponse {}
export class UserProfileUpdateGiftCardResponse extends ProfileResponse {}
export class UserProfileRemoveGiftCardResponse extends ProfileResponse {}
export class MyTripsProfileResponseUIModel extends ProfileResponse {}

export class UserProfilePassengerResponse extends ProfileResponse {
  readonly warnings: WarningCollectionUIModel;

  constructor(response: ProfileResponseRecord = {}) {
    super(response);
    this.warnings = new WarningCollectionUIModel(response.warnings);
  }
}

export class UserProfileEditAccountResponse {
  readonly userProfile?: UserProfileUIModel;
  readonly warnings: WarningCollectionUIModel;

  constructor({ userProfile, warnings }: ProfileResponseRecord = {}) {
    if (userProfile) this.userProfile = new UserProfileUIModel(userProfile);
    this.warnings = new WarningCollectionUIModel(warnings);
  }
}
