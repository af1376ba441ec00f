import { optional, personRules } from '#/components/form/person/personRules';
import { createValidator } from '#/components/form/validation/createValidator';
import {
  type FieldError,
  type FieldValidator,
  isEmpty,
} from '#/components/form/validation/fieldValidator';
import { fieldValidators } from '#/components/form/validation/fieldValidators';
import type { FormValues } from '#/models/forms/valuePath';

import { type TravelerPart, travelerParts } from './travelerParts';

/** That a paper ends soon is told at its date; its number can be right all the same. */
const numberAlone =
  (validate: FieldValidator): FieldValidator =>
  (value) =>
    validate(value, {});

/** Who is to be called may have a name of one letter. */
const given = personRules.emergencyContactRelationship;

/** What is wrong with the data of somebody in the profile, by field. */
export const profileTravelerInfoValidation = createValidator({
  firstName: [personRules.firstName],
  middleName: [personRules.middleName],
  lastName: [personRules.lastName],
  nickname: [(value, values) => (values?.isMember ? undefined : personRules.nickname(value))],
  gender: [personRules.gender],
  dateOfBirth: [personRules.dateOfBirth],
  email: [optional(personRules.email)],
  ktn: [personRules.ktn],
  redressNumber: [personRules.redressNumber],
  phone: [personRules.phone],
  passportNumber: [numberAlone(personRules.passportNumber)],
  passportIssuer: [personRules.passportIssuer],
  passportExpiry: [personRules.passportExpiry],
  passportNationality: [personRules.passportNationality],
  passportNumber2: [numberAlone(personRules.passportNumber2)],
  passportIssuer2: [personRules.passportIssuer2],
  passportExpiry2: [personRules.passportExpiry2],
  passportNationality2: [personRules.passportNationality2],
  visaNumber: [numberAlone(personRules.visaNumber)],
  visaExpirationDate: [personRules.visaExpirationDate],
  visaEmisionCountry: [personRules.visaEmisionCountry],
  visaResidenceCountry: [personRules.visaResidenceCountry],
  visaNumber2: [numberAlone(personRules.visaNumber2)],
  visaExpirationDate2: [personRules.visaExpirationDate2],
  visaEmisionCountry2: [personRules.visaEmisionCountry2],
  visaResidenceCountry2: [personRules.visaResidenceCountry2],
  emergencyContactFirstName: [given],
  emergencyContactLastName: [given],
  emergencyContactCountry: [given],
  emergencyContactPhoneNumber: [personRules.emergencyContactPhoneNumber],
  emergencyContactRelationship: [given],
});

/** With it, the rules of contacts ask for a phone and for somebody to call. */
export const ALL_NEEDED = { isPrimaryTraveler: true, requiredEmergencyContact: true };

/** A paper that has ended or soon will is saved all the same: the list of travellers warns of it. */
export const isExpiryWarning = (error: unknown): boolean =>
  error === 'NATIVE_PROFILE_APP_PASSPORT_EXPIRED' ||
  error === 'NATIVE_PRO_APP_TRAVELDOCS_VISA_EXPIRED';

/** Who somebody is. What else is asked of them can wait. */
const IDENTITY = ['gender', 'firstName', 'lastName', 'nickname', 'dateOfBirth'] as const;

/** Whether a part is complete and good for a trip. A passport that ends soon still is. */
export const isPartRight = (part: TravelerPart, values: FormValues, errors: FormValues): boolean =>
  (part === 'personal' ? IDENTITY : travelerParts[part]).every((field) =>
    field.startsWith('passportExpiry')
      ? fieldValidators.expiryDateWarnings(
          values[field],
          !isEmpty(values[field]),
          errors[field] as FieldError | undefined,
        )
      : !errors[field],
  );
