/*
 * Reads the whole profile response into one plain `ProfileRecord`, from which `UserProfileUIModel`
 * can be built. The small transformers each read one part, and the last one calls them and decides
 * what happens when a part is missing. The member's data and account are required, most other
 * parts fall back to an empty record, and the trip list stays undefined so that its absence can be
 * noticed later.
 */
import type { BaseModel } from '#/models/base/BaseModel';
import { readFields } from '#/models/trips/transformers/readFields';

import { UserProfileMyTripsTransformer } from './profileTripTransformers';
import {
  UserProfileCreditCardCollectionTransformer,
  UserProfileGiftCardCollectionTransformer,
} from './savedCardTransformers';
import {
  UserProfilePassengerTransformer,
  UserProfileTravelerCollectionTransformer,
} from './UserProfilePassengerTransformer';
import type {
  AccountRecord,
  CobrandCardRecord,
  ProfileBenefitRecord,
  ProfileRecord,
  SettingsRecord,
  VouchersInfoRecord,
} from './UserProfileUIModel';

export const UserProfileBenefitTransformer = {
  // The names are listed by hand. A field added to the benefit defaults in the UI model file has
  // to be named here too before it is read from the API.
  fromAPIModel: (record: BaseModel): ProfileBenefitRecord =>
    readFields<ProfileBenefitRecord>(record, ['extraBagagesNumber', 'freeDAZaviSeat']),
};

export const UserProfileBenefitCollectionTransformer = {
  // A plain `map`, unlike the reading of travelers: an error in one entry is not caught here and
  // would stop the whole profile. The function can be passed without its object because it does
  // not use `this`.
  fromAPIModel: (record: BaseModel): ProfileBenefitRecord[] =>
    record.collection().map(UserProfileBenefitTransformer.fromAPIModel),
};

export const UserProfileCobrandCardTransformer = {
  fromAPIModel: (record: BaseModel): CobrandCardRecord =>
    readFields<CobrandCardRecord>(record, ['code', 'name']),
};

export const UserProfileCobrandCardCollectionTransformer = {
  fromAPIModel: (record: BaseModel): CobrandCardRecord[] =>
    record.collection().map(UserProfileCobrandCardTransformer.fromAPIModel),
};

/**
 * Combines the plain values of the account with its two lists. A missing list is read from an
 * empty record, so it does not make a required account fail.
 */
export const UserProfileAccountTransformer = {
  fromAPIModel: (record: BaseModel): AccountRecord => {
    return {
      ...readFields<AccountRecord>(record, [
        'balance',
        'tier',
        'tierExpirationDate',
        'nextTier',
        'pointsToNextTier',
        'qualificablePoints',
      ]),
      benefits: UserProfileBenefitCollectionTransformer.fromAPIModel(
        record.recordOrEmpty('benefits'),
      ),
      cobrandCardCollection: UserProfileCobrandCardCollectionTransformer.fromAPIModel(
        record.recordOrEmpty('cobrandCardCollection'),
      ),
    };
  },
};

/**
 * Names the wanted fields instead of copying the settings, which keeps the password that the API
 * sends along out of the record.
 */
export const UserProfileSettingsTransformer = {
  fromAPIModel: (record: BaseModel): SettingsRecord =>
    readFields<SettingsRecord>(record, ['favoriteStoreFront', 'favoriteDepartureAirport']),
};

export const UserProfileCorporateProgramTransformer = {
  // Returns an object even if the profile has no corporate program, since it is then given an
  // empty record. Test `corporateNumber`, not the object, to find out whether there is one.
  fromAPIModel: (record: BaseModel) => ({ corporateNumber: record.get<string>('corporateNumber') }),
};

export const UserProfileVouchersInfoTransformer = {
  fromAPIModel: (record: BaseModel): VouchersInfoRecord =>
    readFields<VouchersInfoRecord>(record, ['vouchersNum', 'expiryDate']),
};

/** Throws if the profile lacks the member's data or account, so that it is not stored. */
export const UserProfileTransformer = {
  fromAPIModel: (record: BaseModel): ProfileRecord => {
    // May be missing. It is then passed on unread, and the UI model puts an empty one in its
    // place.
    const vouchersInfo = record.record('vouchersInfo');
    // Looks for the list itself, not just for `myTrips`, because `recordOrEmpty` would make a
    // missing list look like an empty one. With no `_collection`, `myTrips` becomes undefined and
    // the UI model reports `isMissing`. With `_collection: []`, the member really has no trips and
    // `isMissing` is false.
    const hasTripList = record.get('myTrips._collection') !== undefined;
    // `requireRecord` is used for the two parts without which a profile is of no use, and
    // `recordOrEmpty` for those that a member may lack. Choose between them with care for a new
    // part: a required one that is absent rejects the complete profile.
    return {
      ...readFields<ProfileRecord>(record, [
        'ffNumber',
        'sfSubscription',
        'consents',
        'emailVerified',
      ]),
      vouchersInfo: vouchersInfo && UserProfileVouchersInfoTransformer.fromAPIModel(vouchersInfo),
      passengerData: UserProfilePassengerTransformer.fromAPIModel(
        record.requireRecord('passengerData'),
      ),
      account: UserProfileAccountTransformer.fromAPIModel(record.requireRecord('account')),
      personalCreditCards: UserProfileCreditCardCollectionTransformer.fromAPIModel(
        record.recordOrEmpty('personalCreditCards'),
      ),
      uatpCreditCards: UserProfileGiftCardCollectionTransformer.fromAPIModel(
        record.recordOrEmpty('uatpCreditCards'),
      ),
      travelers: UserProfileTravelerCollectionTransformer.fromAPIModel(
        record.recordOrEmpty('travelers'),
      ),
      settings: UserProfileSettingsTransformer.fromAPIModel(record.recordOrEmpty('settings')),
      corporateProgram: UserProfileCorporateProgramTransformer.fromAPIModel(
        record.recordOrEmpty('corporateProgram'),
      ),
      myTrips: hasTripList
        ? UserProfileMyTripsTransformer.fromAPIModel(record.requireRecord('myTrips'))
        : undefined,
    };
  },
};
