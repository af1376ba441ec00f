import type { FormErrors } from '#/components/form/validation/createValidator';
import type { FormValues } from '#/models/forms/valuePath';
import { toPersonValues } from '#/models/person/profileFields';
import type { PersonValues } from '#/models/person/PersonValues';
import type { UserProfilePassengerUIModel } from '#/models/profile/UserProfilePassengerUIModel';

import { profileTravelerInfoValidation } from '../shared/travelerValidation';

/** A new visa starts with the country of residence. */
export const getInitialValues = (person: UserProfilePassengerUIModel): PersonValues => {
  const storedValues = toPersonValues(person);
  const { countryOfResidence } = person;
  return {
    ...storedValues,
    ...(!storedValues.visaNumber && { visaResidenceCountry: countryOfResidence }),
    ...(!storedValues.visaNumber2 && { visaResidenceCountry2: countryOfResidence }),
  };
};

interface ValidationContext {
  person: UserProfilePassengerUIModel;
  isMember: boolean;
  nicknames: readonly string[];
}

export const validateProfileSection = (
  values: FormValues,
  { person, isMember, nicknames }: ValidationContext,
): FormErrors => {
  const { firstName, lastName, phone } = person.emergencyContact;
  return {
    ...profileTravelerInfoValidation({
      ...values,
      // A member must keep a phone number. A traveler can remove the only one, but must enter one
      // if there is none.
      isPrimaryTraveler: person.contactDetails.items.length < (isMember ? 2 : 1),
      // A saved emergency contact can be removed as a whole.
      requiredEmergencyContact: !firstName && !lastName && !phone.number,
    }),
    ...(nicknames.includes(String(values.nickname)) && {
      nickname: 'NATIVE_TRAVELER_NICKNAME_TAKEN' as const,
    }),
  };
};
