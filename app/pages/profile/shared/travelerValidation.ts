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

export const profileTravelerInfoValidation = createValidator({
  ...getFieldValidators(Object.values(fieldsBySection).flat()),
  nickname: [(nickname, values) => (values?.isMember ? undefined : required(nickname))],
  email: [optional(rules.email)],
  // The name of an emergency contact may have only one letter.
  emergencyContactFirstName: [rules.emergencyContactRelationship],
  emergencyContactLastName: [rules.emergencyContactRelationship],
});

/** Makes a phone and an emergency contact required when it is added to the values. */
export const REQUIRED_CONTACTS = { isPrimaryTraveler: true, requiredEmergencyContact: true };

/** Documents that have expired or soon will can be saved: the list of travelers warns of them. */
export const isExpiryWarning = (error: unknown): boolean =>
  error === 'NATIVE_PROFILE_APP_PASSPORT_EXPIRED' ||
  error === 'NATIVE_PRO_APP_TRAVELDOCS_VISA_EXPIRED';

const IDENTITY_FIELDS = ['gender', 'firstName', 'lastName', 'nickname', 'dateOfBirth'] as const;

/** A passport that expires soon still counts as complete. */
export const isSectionComplete = (
  section: ProfileSection,
  values: FormValues,
  errors: FormValues,
): boolean =>
  (section === 'personal' ? IDENTITY_FIELDS : fieldsBySection[section]).every((field) =>
    field.startsWith('passportExpiry')
      ? rules.expiryDateWarnings(
          values[field],
          !isEmpty(values[field]),
          errors[field] as FieldError | undefined,
        )
      : !errors[field],
  );
