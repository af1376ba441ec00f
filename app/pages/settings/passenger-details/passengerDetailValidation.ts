import { optional, personRules } from '#/components/form/person/personRules';
import { createValidator } from '#/components/form/validation/createValidator';
import type { FieldError } from '#/components/form/validation/fieldValidator';
import { fieldValidators } from '#/components/form/validation/fieldValidators';
import type { FormValues } from '#/models/forms/valuePath';

/** Nobody has to give anything here. */
export const passengerDetailValidation = createValidator({
  email: [optional(personRules.email)],
  dateOfBirth: [optional(personRules.dateOfBirth)],
  phone: [personRules.phone],
  frequentFlyerNumber: [optional(personRules.frequentFlyerNumber)],
  ktn: [personRules.ktn],
  passportNumber: [optional(personRules.passportNumber)],
  passportExpiry: [optional(personRules.passportExpiry)],
  emergencyContactPhoneNumber: [personRules.phone],
});

/** A passport that ends soon is kept: there may be no trip before it is renewed. */
export const isPassportWarning = (error: unknown, { passportExpiry }: FormValues): boolean =>
  error === 'NATIVE_PROFILE_APP_PASSPORT_EXPIRED' &&
  fieldValidators.expiryDateWarnings(passportExpiry, false, error as FieldError);
