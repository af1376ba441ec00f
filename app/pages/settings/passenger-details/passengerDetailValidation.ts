/*
 * Defines which fields the travel details form has and how they are checked. The lists are grouped
 * by section for display and flattened for validation, where nearly all fields may stay empty.
 */
import {
  type PersonFormField,
  getFieldValidators,
} from '#/components/form/person/personFieldDefinitions';
import { createValidator } from '#/components/form/validation/createValidator';
import { type FieldError, optional } from '#/components/form/validation/fieldValidator';
import { fieldValidators as rules } from '#/components/form/validation/fieldValidators';
import type { FormValues } from '#/models/forms/valuePath';

/**
 * `as const satisfies` checks each name against the known person fields while keeping the exact
 * names and their order in the type.
 */
export const passengerDetailFields = {
  person: ['firstName', 'gender', 'dateOfBirth', 'email', 'phone'],
  program: ['frequentFlyerProgram', 'frequentFlyerNumber'],
  passport: [
    'passportNumber',
    'passportExpiry',
    'passportIssuer',
    'passportNationality',
    'passportResidence',
    'ktn',
  ],
  contact: [
    'emergencyContactFirstName',
    'emergencyContactLastName',
    'emergencyContactPhoneNumber',
    'emergencyContactRelationship',
  ],
} as const satisfies Record<string, readonly PersonFormField[]>;

/**
 * The entries after the spread replace the general rules for the same field, so the order matters.
 * An empty list means no check at all: a first name or an emergency contact's name is accepted as
 * typed.
 */
export const passengerDetailValidation = createValidator({
  ...getFieldValidators(Object.values(passengerDetailFields).flat(), optional),
  firstName: [],
  passportNumber: [optional(rules.passportNumber)],
  emergencyContactFirstName: [],
  emergencyContactLastName: [],
  emergencyContactPhoneNumber: [rules.phoneNumber],
});

/** A passport that expires soon can be saved: the guest may renew it before the next trip. */
export const isPassportWarning = (error: unknown, { passportExpiry }: FormValues): boolean =>
  error === 'NATIVE_PROFILE_APP_PASSPORT_EXPIRED' &&
  rules.expiryDateWarnings(passportExpiry, false, error as FieldError);
