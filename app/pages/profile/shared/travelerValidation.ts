import { getFieldValidators } from '#/components/form/person/personFieldDefinitions';
import { createValidator } from '#/components/form/validation/createValidator';
import {
  type FieldError,
  isEmpty,
  optional,
  required,
} from '#/components/form/validation/fieldValidator';
import { fieldValidators as rules } from '#/components/form/validation/fieldValidators';
import type { FormValues } from '#/models/forms/valuePath';

import { type ProfileSection, fieldsBySection } from './profileSections';

/** What is wrong with the data of somebody in the profile, by field. */
export const profileTravelerInfoValidation = createValidator({
  ...getFieldValidators(Object.values(fieldsBySection).flat()),
  nickname: [(nickname, values) => (values?.isMember ? undefined : required(nickname))],
  email: [optional(rules.email)],
  // Who is to be called may have a name of one letter.
  emergencyContactFirstName: [rules.emergencyContactRelationship],
  emergencyContactLastName: [rules.emergencyContactRelationship],
});

/** With it, the rules of contacts ask for a phone and for somebody to call. */
export const REQUIRED_CONTACTS = { isPrimaryTraveler: true, requiredEmergencyContact: true };

/** A paper that has ended or soon will is saved all the same: the list of travellers warns of it. */
export const isExpiryWarning = (error: unknown): boolean =>
  error === 'NATIVE_PROFILE_APP_PASSPORT_EXPIRED' ||
  error === 'NATIVE_PRO_APP_TRAVELDOCS_VISA_EXPIRED';

/** Who somebody is. What else is asked of them can wait. */
const IDENTITY_FIELDS = ['gender', 'firstName', 'lastName', 'nickname', 'dateOfBirth'] as const;

/** Whether a part is complete and good for a trip. A passport that ends soon still is. */
export const isSectionComplete = (
  part: ProfileSection,
  values: FormValues,
  errors: FormValues,
): boolean =>
  (part === 'personal' ? IDENTITY_FIELDS : fieldsBySection[part]).every((field) =>
    field.startsWith('passportExpiry')
      ? rules.expiryDateWarnings(
          values[field],
          !isEmpty(values[field]),
          errors[field] as FieldError | undefined,
        )
      : !errors[field],
  );
