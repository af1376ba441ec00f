import type { BaseModel } from '#/models/base/BaseModel';
import { toWallClock } from '#/models/trips/dates';
import { EmergencyContactTransformer } from '#/models/trips/transformers/ContactTransformers';
import { expectModel } from '#/models/trips/transformers/expectModel';
import { readFields } from '#/models/trips/transformers/readFields';

import {
  UserProfileContactDetailsCollectionTransformer,
  UserProfilePassportCollectionTransformer,
  UserProfilePreferencesTransformer,
  UserProfileProgramCollectionTransformer,
  UserProfileVisaCollectionTransformer,
} from './travelerDetailTransformers';
import { UserProfilePassengerUIModel, type PassengerRecord } from './UserProfilePassengerUIModel';

const FIELDS = [
  'id',
  'firstName',
  'lastName',
  'nickname',
  'middleName',
  'displayName',
  'gender',
  'email',
  'ktn',
  'redressNumber',
  'residenceCountryCode',
  'countryOfResidence',
] as const;

export const UserProfilePassengerTransformer = {
  fromAPIModel: (record: BaseModel): PassengerRecord => {
    const dateOfBirth = record.get<string>('dateOfBirth');
    const contactDetails = record.record('contactDetails');
    const preferences = record.record('preferences');
    const emergencyContact = record.record('emergencyContact');
    const frequentFlyerPrograms = record.record('frequentFlyerPrograms');
    const passports = record.record('passports');
    const visas = record.record('visas');
    return {
      ...readFields<PassengerRecord>(record, FIELDS),
      // A birthday has no zone: read as a moment it would be the day before in Mexico.
      dateOfBirth: toWallClock(dateOfBirth)?.format('YYYY-MM-DD'),
      contactDetails: contactDetails
        ? UserProfileContactDetailsCollectionTransformer.fromAPIModel(contactDetails)
        : [],
      preferences: preferences && UserProfilePreferencesTransformer.fromAPIModel(preferences),
      emergencyContact:
        emergencyContact && EmergencyContactTransformer.fromAPIModel(emergencyContact),
      frequentFlyerPrograms:
        frequentFlyerPrograms &&
        UserProfileProgramCollectionTransformer.fromAPIModel(frequentFlyerPrograms),
      passports: passports && UserProfilePassportCollectionTransformer.fromAPIModel(passports),
      visas: visas && UserProfileVisaCollectionTransformer.fromAPIModel(visas),
    };
  },

  /** The request that adds or updates a saved traveller. */
  toAPIModel: (passenger: UserProfilePassengerUIModel, requestClass: string) => {
    expectModel(passenger, UserProfilePassengerUIModel, 'Expecting a UserProfilePassengerUIModel');
    const { frequentFlyerPrograms, contactDetails, passports, visas, emergencyContact } = passenger;
    return {
      _meta: { class: requestClass },
      traveler: {
        _meta: { class: 'UserProfilePassenger' },
        id: passenger.id,
        firstName: passenger.firstName,
        lastName: passenger.lastName,
        middleName: passenger.middleName,
        nickname: passenger.nickname,
        email: passenger.email,
        dateOfBirth: passenger.dateOfBirth,
        gender: passenger.gender,
        ktn: passenger.ktn,
        redressNumber: passenger.redressNumber,
        residenceCountryCode: passenger.residenceCountryCode,
        countryOfResidence: passenger.countryOfResidence,
        action: passenger.action,
        ...(frequentFlyerPrograms.items.length > 0 && {
          frequentFlyerPrograms:
            UserProfileProgramCollectionTransformer.toAPIModel(frequentFlyerPrograms),
        }),
        ...(contactDetails.items.length > 0 && {
          contactDetails: UserProfileContactDetailsCollectionTransformer.toAPIModel(contactDetails),
        }),
        ...(passports.items.length > 0 && {
          passports: UserProfilePassportCollectionTransformer.toAPIModel(passports),
        }),
        ...(visas.items.length > 0 && {
          visas: UserProfileVisaCollectionTransformer.toAPIModel(visas),
        }),
        ...(emergencyContact.firstName &&
          emergencyContact.lastName && {
            emergencyContact: {
              _meta: { class: 'UserProfileEmergencyContact' },
              ...EmergencyContactTransformer.toAPIModel(emergencyContact),
            },
          }),
      },
    };
  },
};

export const UserProfileTravelerCollectionTransformer = {
  fromAPIModel: (record: BaseModel): PassengerRecord[] =>
    (record.collection() ?? []).map(UserProfilePassengerTransformer.fromAPIModel),
};
