import type { FormErrors } from '#/components/form/validation/createValidator';
import type { FormValues } from '#/models/forms/valuePath';
import { toPersonValues } from '#/models/person/profileFields';
import type { PersonValues } from '#/models/person/PersonValues';
import type { UserProfilePassengerUIModel } from '#/models/profile/UserProfilePassengerUIModel';

import { profileTravelerInfoValidation } from '../shared/travelerValidation';

/** With what a part begins: all that the profile knows, and what is likely of a new paper. */
export const getInitialValues = (person: UserProfilePassengerUIModel): PersonValues => {
  const known = toPersonValues(person);
  const { countryOfResidence } = person;
  return {
    ...known,
    ...(!known.visaNumber && { visaResidenceCountry: countryOfResidence }),
    ...(!known.visaNumber2 && { visaResidenceCountry2: countryOfResidence }),
  };
};

interface ValidationContext {
  person: UserProfilePassengerUIModel;
  isMember: boolean;
  /** Those of others. */
  nicknames: readonly string[];
}

/** What is wrong with what was typed for somebody whom the profile knows so. */
export const validateProfileSection = (
  values: FormValues,
  { person, isMember, nicknames }: ValidationContext,
): FormErrors => ({
  ...profileTravelerInfoValidation({
    ...values,
    // The airline has to reach a member. Others can take back their only phone, and who has none is asked for one.
    isPrimaryTraveler: person.contactDetails.items.length < (isMember ? 2 : 1),
    // Whom to call can be emptied as a whole.
    requiredEmergencyContact: !person.emergencyContact.firstName,
  }),
  ...(nicknames.includes(String(values.nickname)) && {
    nickname: 'NATIVE_TRAVELER_NICKNAME_TAKEN' as const,
  }),
});
