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

/** The answer to a sign-in. `warnings` is there only when the airline sends some. */
export class UserProfileSignInResponse {
  readonly userProfile: UserProfileUIModel | null;
  readonly warnings?: WarningCollectionUIModel;
  readonly #userToken?: string;

  constructor({ userToken, userProfile, warnings }: SignInRecord = {}) {
    this.#userToken = userToken;
    this.userProfile = userProfile ? new UserProfileUIModel(userProfile) : null;
    const given = toWarnings(warnings);
    if (given) this.warnings = given;
  }

  /** Opens the member's account. It can be asked for, but no copy, log or JSON of the answer has it. */
  get userToken(): string | undefined {
    return this.#userToken;
  }
}

export class UserProfileSignOutResponse {
  readonly warnings?: WarningCollectionUIModel;

  constructor({ warnings }: WarningsRecord = {}) {
    const given = toWarnings(warnings);
    if (given) this.warnings = given;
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

  constructor(answer: SignUpRecord = {}) {
    this.isSuccess = answer.isSuccess ?? true;
    this.accountNumber = answer.accountNumber;
    this.errorCode = answer.errorCode;
    this.description = answer.description ?? '';
    this.errorDescription = answer.errorDescription ?? '';
    this.addedToCampaign = answer.addedToCampaign ?? false;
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

/** The answer of an operation that changes the profile: the profile as it is now. */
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

/** The answer of the operations on saved travellers. */
export class UserProfilePassengerResponse extends ProfileResponse {
  readonly warnings: WarningCollectionUIModel;

  constructor(answer: ProfileResponseRecord = {}) {
    super(answer);
    this.warnings = new WarningCollectionUIModel(answer.warnings);
  }
}

/** The answer to an edit of the member's own data. Without a profile the stored one stays. */
export class UserProfileEditAccountResponse {
  readonly userProfile?: UserProfileUIModel;
  readonly warnings: WarningCollectionUIModel;

  constructor({ userProfile, warnings }: ProfileResponseRecord = {}) {
    if (userProfile) this.userProfile = new UserProfileUIModel(userProfile);
    this.warnings = new WarningCollectionUIModel(warnings);
  }
}
