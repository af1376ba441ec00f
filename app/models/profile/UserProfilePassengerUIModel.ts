/*
 * Models one person of a profile with defaults in place, so that screens and transformers can read
 * names, documents and contacts without checking for missing data. The constructor accepts a
 * partial record, replaces missing texts with '' and builds a model for each nested part. The
 * short methods derive the names to display from those texts and rely on them not being null. The
 * collection at the end builds such a person from each saved traveler.
 */
import type { PhoneRecord } from '#/models/trips/PhoneUIModel';
import type { EmergencyContactRecord } from '#/models/trips/transformers/ContactTransformers';

import { toItems } from './toItems';
import {
  UserProfileContactDetailsCollectionUIModel,
  UserProfileEmergencyContactUIModel,
  UserProfileFFProgramsCollectionUIModel,
  UserProfilePassportCollectionUIModel,
  UserProfilePreferencesUIModel,
  UserProfileVisaCollectionUIModel,
  type FFProgramRecord,
  type PassportRecord,
  type PreferencesRecord,
  type VisaRecord,
} from './travelerDetails';

export interface PassengerRecord {
  /**
   * May be missing, as for a person that has not been saved yet. The model then holds null, not
   * '', so 0 and '' remain distinct from "no id".
   */
  id?: number | string | null;
  firstName?: string;
  lastName?: string;
  nickname?: string;
  middleName?: string;
  displayName?: string;
  dateOfBirth?: string;
  gender?: string;
  email?: string;
  ktn?: string;
  redressNumber?: string;
  /**
   * The lists may be undefined or null. Both are passed to the collection models as they are.
   */
  contactDetails?: readonly PhoneRecord[] | null;
  residenceCountryCode?: string;
  countryOfResidence?: string;
  preferences?: PreferencesRecord | null;
  emergencyContact?: EmergencyContactRecord | null;
  frequentFlyerPrograms?: readonly FFProgramRecord[] | null;
  passports?: readonly PassportRecord[] | null;
  visas?: readonly VisaRecord[] | null;
  action?: string | null;
}

/**
 * `implements` makes the compiler ask for each field of `PassengerRecord`. A new field also needs
 * a line in the constructor and a place in the types of the passenger transformer.
 */
export class UserProfilePassengerUIModel implements Record<keyof PassengerRecord, unknown> {
  readonly id: number | string | null;
  readonly firstName: string;
  readonly lastName: string;
  readonly nickname: string;
  readonly middleName: string;
  readonly displayName: string;
  readonly dateOfBirth: string;
  readonly gender: string;
  readonly email: string;
  readonly ktn: string;
  readonly redressNumber: string;
  readonly contactDetails: UserProfileContactDetailsCollectionUIModel;
  readonly residenceCountryCode: string;
  readonly countryOfResidence: string;
  readonly preferences: UserProfilePreferencesUIModel;
  readonly emergencyContact: UserProfileEmergencyContactUIModel;
  readonly frequentFlyerPrograms: UserProfileFFProgramsCollectionUIModel;
  readonly passports: UserProfilePassportCollectionUIModel;
  readonly visas: UserProfileVisaCollectionUIModel;
  /**
   * The change of a document that a save makes, such as "updatePassport". Empty if there is none.
   */
  readonly action: string | null;

  /**
   * The default lets a form start from `new UserProfilePassengerUIModel()`, with all texts empty.
   * It applies to undefined but not to null, so a caller with a nullable record has to pass `??
   * {}`.
   */
  constructor(record: PassengerRecord = {}) {
    this.id = record.id ?? null;
    this.firstName = record.firstName ?? '';
    this.lastName = record.lastName ?? '';
    this.nickname = record.nickname ?? '';
    this.middleName = record.middleName ?? '';
    this.displayName = record.displayName ?? '';
    this.dateOfBirth = record.dateOfBirth ?? '';
    this.gender = record.gender ?? '';
    this.email = record.email ?? '';
    this.ktn = record.ktn ?? '';
    this.redressNumber = record.redressNumber ?? '';
    this.contactDetails = new UserProfileContactDetailsCollectionUIModel(record.contactDetails);
    this.residenceCountryCode = record.residenceCountryCode ?? '';
    this.countryOfResidence = record.countryOfResidence ?? '';
    // `?? {}` covers null as well as undefined. The result is a model without data, so
    // `passenger.preferences` can be read without a check, but its presence does not show that the
    // API sent preferences.
    this.preferences = new UserProfilePreferencesUIModel(record.preferences ?? {});
    this.emergencyContact = new UserProfileEmergencyContactUIModel(record.emergencyContact ?? {});
    this.frequentFlyerPrograms = new UserProfileFFProgramsCollectionUIModel(
      record.frequentFlyerPrograms,
    );
    this.passports = new UserProfilePassportCollectionUIModel(record.passports);
    this.visas = new UserProfileVisaCollectionUIModel(record.visas);
    this.action = record.action === undefined ? '' : record.action;
  }

  /**
   * The space is there even if a name is empty: 'Eva' without a last name gives 'Eva ' with a
   * space at the end.
   */
  getFullName(): string {
    return `${this.firstName} ${this.lastName}`;
  }

  /**
   * Uses `||` because the constructor stores a missing display name as '', which `??` would let
   * through. The result is '' if both names are empty.
   */
  getShortName(): string {
    return this.displayName || this.firstName;
  }

  /**
   * 'Eva' and 'Luna' give 'E L', or 'EL' if `withSpace` is false. `charAt(0)` of an empty name is
   * '', so a missing name does not throw. The case of the letters is not changed.
   */
  getInitials(withSpace = true): string {
    return [this.firstName, this.lastName].map((name) => name.charAt(0)).join(withSpace ? ' ' : '');
  }
}

/**
 * Holds the saved travelers in the order in which `toItems` returns them. Each is a full passenger
 * model, the same class as the member's own data.
 */
export class UserProfileTravelerCollectionUIModel {
  readonly items: readonly UserProfilePassengerUIModel[];

  constructor(travelers?: readonly PassengerRecord[] | null) {
    // Null and undefined are accepted, so a profile without travelers needs no special case. The
    // first test of the profile transformer expects an empty array then.
    this.items = toItems(travelers, (traveler) => new UserProfilePassengerUIModel(traveler));
  }
}
