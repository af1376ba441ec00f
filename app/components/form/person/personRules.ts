import type { PersonField } from '#/models/person/PersonValues';

import { type FieldValidator, isEmpty } from '../validation/fieldValidator';
import { fieldValidators as rules } from '../validation/fieldValidators';

/** For a field that nobody has to fill in: what is given has to be right. */
export const optional =
  (validate: FieldValidator): FieldValidator =>
  (value, ...others) =>
    isEmpty(value) ? undefined : validate(value, ...others);

/** What is right for each field of a person. A page gives `createValidator` those that it asks. */
export const personRules = {
  firstName: rules.firstName,
  middleName: rules.middleName,
  lastName: rules.lastName,
  nickname: rules.isEmptyOrFalse,
  gender: rules.gender,
  dateOfBirth: rules.dateOfBirth,
  email: rules.email,
  phone: rules.phoneNumber,
  ktn: rules.ktn,
  redressNumber: rules.redress,
  frequentFlyerNumber: rules.frequentFlyerNumber,
  passportNumber: rules.passportNumber,
  passportExpiry: rules.passportExpiry,
  passportIssuer: rules.passportIssuer,
  passportNationality: rules.passportNationality,
  passportNumber2: rules.passportNumber2,
  passportExpiry2: rules.passportExpiry,
  passportIssuer2: rules.passportIssuer,
  passportNationality2: rules.passportNationality,
  visaNumber: rules.profileVisaNumber,
  visaExpirationDate: rules.profileVisaExpirationDate,
  visaEmisionCountry: rules.visaEmisionCountry,
  visaResidenceCountry: rules.visaResidenceCountry,
  visaNumber2: rules.profileVisaNumber2,
  visaExpirationDate2: rules.profileVisaExpirationDate,
  visaEmisionCountry2: rules.visaEmisionCountry,
  visaResidenceCountry2: rules.visaResidenceCountry,
  emergencyContactFirstName: rules.emergencyContactFirstName,
  emergencyContactLastName: rules.emergencyContactLastName,
  emergencyContactCountry: rules.emergencyContactCountry,
  emergencyContactPhoneNumber: rules.emergencyContactPhoneNumber,
  emergencyContactRelationship: rules.emergencyContactRelationship,
} satisfies Partial<Record<PersonField, FieldValidator>>;
