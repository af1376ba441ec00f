/*
 * Holds the values of one account edit in a form that the request transformer can send. The
 * constructor takes a loose record and settles each field into one of two states: null, which is
 * kept, or a value, where an omitted field becomes an empty text or an empty model. Two small
 * helpers apply this rule to texts and to nested models. The instance has readonly fields, so
 * another edit needs a new instance.
 */
import { type AddressRecord, AddressUIModel } from '#/models/cart/AddressUIModel';
import type { PhoneRecord } from '#/models/trips/PhoneUIModel';
import type { EmergencyContactRecord } from '#/models/trips/transformers/ContactTransformers';

import {
  type PassportRecord,
  type PreferencesRecord,
  type VisaRecord,
  UserProfileContactDetailsCollectionUIModel,
  UserProfileEmergencyContactUIModel,
  UserProfilePassportCollectionUIModel,
  UserProfilePreferencesUIModel,
  UserProfileVisaCollectionUIModel,
} from './travelerDetails';

/** Data of an edit request. Null leaves a value as it is. */
export interface AccountEditRecord {
  firstName?: string | null;
  lastName?: string | null;
  middleName?: string | null;
  nickname?: string | null;
  ktn?: string | null;
  dateOfBirth?: string | null;
  gender?: string | null;
  email?: string | null;
  /**
   * Nested data comes in as plain records. The model class wraps it, so callers do not build the
   * collections themselves.
   */
  contactDetails?: PhoneRecord[] | null;
  residenceCountryCode?: string | null;
  countryOfResidence?: string | null;
  redressNumber?: string | null;
  emergencyContact?: EmergencyContactRecord | null;
  preferences?: PreferencesRecord | null;
  passports?: PassportRecord[] | null;
  visas?: VisaRecord[] | null;
  defaultDestinationAddress?: AddressRecord | null;
  action?: string | null;
}

/**
 * Tells null from undefined on purpose. Null returns null without building anything, while
 * undefined is handed to the constructor, which then makes a model without data. This is why
 * `ModelClass` has to accept a call without an argument.
 */
const build = <Data, Model>(
  data: Data | null | undefined,
  ModelClass: new (given?: Data) => Model,
): Model | null => (data === null ? null : new ModelClass(data));

/**
 * A `??` would be wrong here, since it would also replace null and so lose the mark that a value
 * stays as it is. Undefined gives '', null gives null, and 'Eva' gives 'Eva'.
 */
const text = (value: string | null | undefined): string | null =>
  value === undefined ? '' : value;

/**
 * The `implements` clause demands each key of `AccountEditRecord`, so a field added to the record
 * has to be added here before the code compiles. Its type is not compared, because the clause uses
 * `unknown`.
 */
export class UserProfileEditAccountUIModel implements Record<keyof AccountEditRecord, unknown> {
  readonly firstName: string | null;
  readonly lastName: string | null;
  readonly middleName: string | null;
  readonly nickname: string | null;
  readonly ktn: string | null;
  readonly dateOfBirth: string | null;
  readonly gender: string | null;
  readonly email: string | null;
  readonly contactDetails: UserProfileContactDetailsCollectionUIModel | null;
  readonly residenceCountryCode: string | null;
  readonly countryOfResidence: string | null;
  readonly redressNumber: string | null;
  readonly emergencyContact: UserProfileEmergencyContactUIModel | null;
  readonly preferences: UserProfilePreferencesUIModel | null;
  readonly passports: UserProfilePassportCollectionUIModel | null;
  readonly visas: UserProfileVisaCollectionUIModel | null;
  readonly defaultDestinationAddress: AddressUIModel | null;
  readonly action: string | null;

  /**
   * Omitting a field is not the same as passing null. `{ firstName: 'Eva' }` gives a `lastName` of
   * '' and an empty passport collection, and both are sent. To change one value alone, set the
   * others to null.
   */
  constructor(edit: AccountEditRecord) {
    this.firstName = text(edit.firstName);
    this.lastName = text(edit.lastName);
    this.middleName = text(edit.middleName);
    this.nickname = text(edit.nickname);
    this.ktn = text(edit.ktn);
    this.dateOfBirth = text(edit.dateOfBirth);
    this.gender = text(edit.gender);
    this.email = text(edit.email);
    this.contactDetails = build(edit.contactDetails, UserProfileContactDetailsCollectionUIModel);
    this.residenceCountryCode = text(edit.residenceCountryCode);
    this.countryOfResidence = text(edit.countryOfResidence);
    this.redressNumber = text(edit.redressNumber);
    this.emergencyContact = build(edit.emergencyContact, UserProfileEmergencyContactUIModel);
    this.preferences = build(edit.preferences, UserProfilePreferencesUIModel);
    this.passports = build(edit.passports, UserProfilePassportCollectionUIModel);
    this.visas = build(edit.visas, UserProfileVisaCollectionUIModel);
    // Follows the same rule as `build`, but passes `{}` instead of undefined to the address model.
    this.defaultDestinationAddress =
      edit.defaultDestinationAddress === null
        ? null
        : new AddressUIModel(edit.defaultDestinationAddress ?? {});
    this.action = text(edit.action);
  }
}
