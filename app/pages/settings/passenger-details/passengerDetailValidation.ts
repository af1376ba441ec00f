import { createValidator } from '#/components/form/validation/createValidator';
import {
  type FieldError,
  type FieldValidator,
  isEmpty,
} from '#/components/form/validation/fieldValidator';
import { fieldValidators } from '#/components/form/validation/fieldValidators';
import type { FormValues } from '#/models/forms/valuePath';

/** Nobody has to give anything here; what is given has to be right. */
const optional =
  (validate: FieldValidator): FieldValidator =>
  (value, ...others) =>
    isEmpty(value) ? undefined : validate(value, ...others);

export const passengerDetailValidation = createValidator({
  email: [optional(fieldValidators.email)],
  dateOfBirth: [optional(fieldValidators.dateOfBirth)],
  phone: [fieldValidators.phoneNumber],
  frequentFlyerNumber: [optional(fieldValidators.frequentFlyerNumber)],
  ktn: [fieldValidators.ktn],
  passportNumber: [optional(fieldValidators.passportNumber)],
  passportExpiry: [optional(fieldValidators.passportExpiry)],
  emergencyContactPhoneNumber: [fieldValidators.phoneNumber],
});

/** A passport that ends soon is kept: there may be no trip before it is renewed. */
export const isPassportWarning = (error: unknown, { passportExpiry }: FormValues): boolean =>
  error === 'NATIVE_PROFILE_APP_PASSPORT_EXPIRED' &&
  fieldValidators.expiryDateWarnings(passportExpiry, false, error as FieldError);
