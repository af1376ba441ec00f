import { createValidator } from '#/components/form/validation/createValidator';
import { type FieldValidator, isEmpty } from '#/components/form/validation/fieldValidator';
import { fieldValidators } from '#/components/form/validation/fieldValidators';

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
