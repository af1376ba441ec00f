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
  fromAPIModel: (record: BaseModel): ProfileBenefitRecord =>
    readFields<ProfileBenefitRecord>(record, ['extraBagagesNumber', 'freeDAZaviSeat']),
};

export const UserProfileBenefitCollectionTransformer = {
  fromAPIModel: (record: BaseModel): ProfileBenefitRecord[] => {
    const items = record.collection();
    if (!items) throw new TypeError('The account has no list of benefits');
    return items.map(UserProfileBenefitTransformer.fromAPIModel);
  },
};

export const UserProfileCobrandCardTransformer = {
  fromAPIModel: (record: BaseModel): CobrandCardRecord =>
    readFields<CobrandCardRecord>(record, ['code', 'name']),
};

export const UserProfileCobrandCardCollectionTransformer = {
  fromAPIModel: (record: BaseModel): CobrandCardRecord[] =>
    (record.collection() ?? []).map(UserProfileCobrandCardTransformer.fromAPIModel),
};

export const UserProfileAccountTransformer = {
  fromAPIModel: (record: BaseModel): AccountRecord => {
    const cobrandCards = record.record('cobrandCardCollection');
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
        record.requireRecord('benefits'),
      ),
      cobrandCardCollection: cobrandCards
        ? UserProfileCobrandCardCollectionTransformer.fromAPIModel(cobrandCards)
        : [],
    };
  },
};

export const UserProfileSettingsTransformer = {
  fromAPIModel: (record: BaseModel): SettingsRecord =>
    readFields<SettingsRecord>(record, ['favoriteStoreFront', 'favoriteDepartureAirport']),
};

export const UserProfileCorporateProgramTransformer = {
  fromAPIModel: (record: BaseModel) => ({ corporateNumber: record.get<string>('corporateNumber') }),
};

export const UserProfileVouchersInfoTransformer = {
  fromAPIModel: (record: BaseModel): VouchersInfoRecord =>
    readFields<VouchersInfoRecord>(record, ['vouchersNum', 'expiryDate']),
};

/** Throws if the profile lacks an essential part, so that no incomplete profile is stored. */
export const UserProfileTransformer = {
  fromAPIModel: (record: BaseModel): ProfileRecord => {
    const vouchersInfo = record.record('vouchersInfo');
    const myTrips = record.record('myTrips');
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
        record.requireRecord('personalCreditCards'),
      ),
      uatpCreditCards: UserProfileGiftCardCollectionTransformer.fromAPIModel(
        record.requireRecord('uatpCreditCards'),
      ),
      travelers: UserProfileTravelerCollectionTransformer.fromAPIModel(
        record.requireRecord('travelers'),
      ),
      settings: UserProfileSettingsTransformer.fromAPIModel(record.requireRecord('settings')),
      corporateProgram: UserProfileCorporateProgramTransformer.fromAPIModel(
        record.requireRecord('corporateProgram'),
      ),
      myTrips: myTrips ? UserProfileMyTripsTransformer.fromAPIModel(myTrips) : [],
    };
  },
};
