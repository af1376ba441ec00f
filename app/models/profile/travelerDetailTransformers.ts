import type { BaseModel } from '#/models/base/BaseModel';
import type { PhoneRecord } from '#/models/trips/PhoneUIModel';
import { PhoneTransformer } from '#/models/trips/transformers/ContactTransformers';
import { expectModel } from '#/models/trips/transformers/expectModel';
import { readFields } from '#/models/trips/transformers/readFields';

import {
  PASSPORT_FIELDS,
  UserPorfileVisaUIModel,
  UserProfileContactDetailsCollectionUIModel,
  UserProfilePassportCollectionUIModel,
  UserProfilePassportUIModel,
  UserProfilePreferencesUIModel,
  UserProfileVisaCollectionUIModel,
  type FFProgramRecord,
  type PassportRecord,
  type PreferencesRecord,
  type UserProfileFFProgramsCollectionUIModel,
  type VisaRecord,
  VISA_FIELDS,
} from './travelerDetails';

export const UserProfilePreferencesTransformer = {
  fromAPIModel: (record: BaseModel): PreferencesRecord =>
    readFields<PreferencesRecord>(record, ['favoriteMeal', 'wheelchair']),

  toAPIModel: (preferences: UserProfilePreferencesUIModel) => {
    expectModel(
      preferences,
      UserProfilePreferencesUIModel,
      'Expecting a UserProfilePreferencesUIModel',
    );
    return { _meta: { class: 'UserProfilePreferences' }, ...preferences };
  },
};

export const UserProfileContactDetailsCollectionTransformer = {
  fromAPIModel: (record: BaseModel): PhoneRecord[] =>
    record.collection().map(PhoneTransformer.fromAPIModel),

  toAPIModel: (contacts: UserProfileContactDetailsCollectionUIModel) => {
    expectModel(
      contacts,
      UserProfileContactDetailsCollectionUIModel,
      'Expecting a UserProfileContactDetailsCollectionUIModel',
    );
    return {
      _meta: { class: 'UserProfileContactDetailsCollection' },
      _collection: contacts.items.map(PhoneTransformer.toAPIModel),
    };
  },
};

export const UserProfileProgramTransformer = {
  fromAPIModel: (record: BaseModel): FFProgramRecord =>
    readFields<FFProgramRecord>(record, ['id', 'name']),

  toAPIModel: ({ id, name }: FFProgramRecord) => ({
    _meta: { class: 'UserProfileProgram' },
    id,
    name,
  }),
};

export const UserProfileProgramCollectionTransformer = {
  fromAPIModel: (record: BaseModel): FFProgramRecord[] =>
    record.collection().map(UserProfileProgramTransformer.fromAPIModel),

  toAPIModel: (programs: UserProfileFFProgramsCollectionUIModel) => ({
    _meta: { class: 'UserProfileProgramCollection' },
    _collection: programs.items.map(UserProfileProgramTransformer.toAPIModel),
  }),
};

export const UserProfilePassportTransformer = {
  fromAPIModel: (record: BaseModel): PassportRecord =>
    readFields<PassportRecord>(record, PASSPORT_FIELDS),

  toAPIModel: (passport: UserProfilePassportUIModel) => {
    expectModel(passport, UserProfilePassportUIModel, 'Expecting a UserProfilePassportUIModel');
    return { _meta: { class: 'UserProfilePassport' }, ...passport };
  },
};

export const UserProfilePassportCollectionTransformer = {
  fromAPIModel: (record: BaseModel): PassportRecord[] =>
    record.collection().map(UserProfilePassportTransformer.fromAPIModel),

  toAPIModel: (passports: UserProfilePassportCollectionUIModel) => {
    expectModel(
      passports,
      UserProfilePassportCollectionUIModel,
      'Expecting a UserProfilePassportCollectionUIModel',
    );
    return {
      _meta: { class: 'UserProfilePassportCollection' },
      _collection: passports.items.map(UserProfilePassportTransformer.toAPIModel),
    };
  },
};

export const UserProfileVisaTransformer = {
  fromAPIModel: (record: BaseModel): VisaRecord => readFields<VisaRecord>(record, VISA_FIELDS),

  toAPIModel: (visa: UserPorfileVisaUIModel) => {
    expectModel(visa, UserPorfileVisaUIModel, 'Expecting a UserPorfileVisaUIModel');
    return { _meta: { class: 'UserProfileVisa' }, ...visa };
  },
};

export const UserProfileVisaCollectionTransformer = {
  fromAPIModel: (record: BaseModel): VisaRecord[] =>
    record.collection().map(UserProfileVisaTransformer.fromAPIModel),

  toAPIModel: (visas: UserProfileVisaCollectionUIModel) => {
    expectModel(
      visas,
      UserProfileVisaCollectionUIModel,
      'Expecting a UserProfileVisaCollectionUIModel',
    );
    return {
      _meta: { class: 'UserProfileVisaCollection' },
      _collection: visas.items.map(UserProfileVisaTransformer.toAPIModel),
    };
  },
};
