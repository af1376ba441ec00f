/*
 * Converts a person in the profile, the member or a saved traveler, between the API's form and the
 * app's. Reading yields a plain `PassengerRecord`, from which `UserProfilePassengerUIModel` is
 * built elsewhere, and sending starts from that model. Nested documents, contacts and programs are
 * delegated to their own transformers in both directions. The two types below tie the code to
 * `PassengerRecord`, so that the compiler reports a field that was forgotten on either side.
 */
import type { BaseModel } from '#/models/base/BaseModel';
import { readValidRecords } from '#/models/base/readValidRecords';
import { toWallClock } from '#/models/trips/dates';
import { EmergencyContactTransformer } from '#/models/trips/transformers/ContactTransformers';
import { expectModel } from '#/models/trips/transformers/expectModel';

import {
  UserProfileContactDetailsCollectionTransformer,
  UserProfilePassportCollectionTransformer,
  UserProfilePreferencesTransformer,
  UserProfileProgramCollectionTransformer,
  UserProfileVisaCollectionTransformer,
} from './travelerDetailTransformers';
import { UserProfilePassengerUIModel, type PassengerRecord } from './UserProfilePassengerUIModel';

/**
 * All fields that the API sends for a person. The code does not compile until a new field is read
 * here.
 */
type ReceivedFields = {
  /**
   * `Required` removes the question marks, so each key has to appear in the result, while its
   * value may still be undefined. `action` is left out because it describes a change to be saved
   * and is not read from the API. The model then sets it to ''.
   */
  [Name in keyof Omit<Required<PassengerRecord>, 'action'>]: PassengerRecord[Name];
};

/**
 * All fields that the API accepts for a saved traveler. The code does not compile until a new field
 * is sent here.
 */
type SentFields = Record<Exclude<keyof PassengerRecord, 'displayName' | 'preferences'>, unknown>;

export const UserProfilePassengerTransformer = {
  // Missing texts are not replaced here; the model's constructor turns them into ''. A list that
  // is missing is read from an empty record instead, so the collection transformers get a record
  // in either case.
  fromAPIModel: (record: BaseModel): ReceivedFields => {
    // The parameter type limits `name` to fields of `PassengerRecord`, so a misspelled name does
    // not compile. The `<string>` is a claim to the compiler and converts nothing.
    const text = (name: keyof PassengerRecord) => record.get<string>(name);
    // This and the emergency contact are single records and may be missing. The `&&` below then
    // hands the missing value on, and the model builds an empty one from it.
    const preferences = record.record('preferences');
    const emergencyContact = record.record('emergencyContact');
    return {
      id: record.get<number | string>('id'),
      firstName: text('firstName'),
      lastName: text('lastName'),
      nickname: text('nickname'),
      middleName: text('middleName'),
      displayName: text('displayName'),
      gender: text('gender'),
      email: text('email'),
      ktn: text('ktn'),
      redressNumber: text('redressNumber'),
      residenceCountryCode: text('residenceCountryCode'),
      countryOfResidence: text('countryOfResidence'),
      // A date of birth has no time zone. Parsed as a point in time, it would be the day before in
      // Mexico.
      dateOfBirth: toWallClock(text('dateOfBirth'))?.format('YYYY-MM-DD'),
      contactDetails: UserProfileContactDetailsCollectionTransformer.fromAPIModel(
        record.recordOrEmpty('contactDetails'),
      ),
      preferences: preferences && UserProfilePreferencesTransformer.fromAPIModel(preferences),
      emergencyContact:
        emergencyContact && EmergencyContactTransformer.fromAPIModel(emergencyContact),
      frequentFlyerPrograms: UserProfileProgramCollectionTransformer.fromAPIModel(
        record.recordOrEmpty('frequentFlyerPrograms'),
      ),
      passports: UserProfilePassportCollectionTransformer.fromAPIModel(
        record.recordOrEmpty('passports'),
      ),
      visas: UserProfileVisaCollectionTransformer.fromAPIModel(record.recordOrEmpty('visas')),
    };
  },

  /** Sends empty fields, too, because the API keeps the old value of a missing field. */
  toAPIModel: (passenger: UserProfilePassengerUIModel, requestClass: string) => {
    // Requires a model and not a record, because the collection transformers below take the model
    // classes that its constructor creates.
    expectModel(passenger, UserProfilePassengerUIModel, 'Expecting a UserProfilePassengerUIModel');
    // Unlike in an account edit, none of these can be null, since the passenger model builds them
    // even from missing data. They are therefore converted without a check.
    const { frequentFlyerPrograms, contactDetails, passports, visas, emergencyContact } = passenger;
    // Two layers: `requestClass` names the outer request, so several kinds of request can share
    // this method, and the person sits inside under `traveler`. `displayName` and `preferences`
    // are not sent, and `SentFields` excludes them to match. `id` is null if the model was made
    // without one.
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
        frequentFlyerPrograms:
          UserProfileProgramCollectionTransformer.toAPIModel(frequentFlyerPrograms),
        contactDetails: UserProfileContactDetailsCollectionTransformer.toAPIModel(contactDetails),
        passports: UserProfilePassportCollectionTransformer.toAPIModel(passports),
        visas: UserProfileVisaCollectionTransformer.toAPIModel(visas),
        emergencyContact: EmergencyContactTransformer.toUserProfileAPIModel(emergencyContact),
      } satisfies SentFields & { _meta: object },
    };
  },
};

/**
 * Reads the entries with the same function as the member's own data, so a field added there is
 * read for saved travelers as well. The result is plain records, not models.
 */
export const UserProfileTravelerCollectionTransformer = {
  fromAPIModel: (record: BaseModel): PassengerRecord[] =>
    readValidRecords(record.collection(), UserProfilePassengerTransformer.fromAPIModel),
};
