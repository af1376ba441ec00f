import { asText, isEmpty } from '#/components/form/validation/fieldValidator';
import { type FormValues, isDeepEqual } from '#/models/forms/valuePath';
import { getFieldGroup } from '#/models/person/fieldGroups';

declare module '#/models/forms/FormFields' {
  interface FormNotes {
    /** What the profile had when the traveler's details were saved last for this trip. */
    profileValues?: FormValues;
  }
}

interface Details {
  profileValues: FormValues;
  /** Undefined if this device has not saved the traveler's details for this trip. */
  previousProfileValues?: FormValues;
  bookedValues: FormValues;
}

/** Returns the details that were changed in the profile after the server had received them. */
export const getNewerProfileValues = ({
  profileValues,
  previousProfileValues,
  bookedValues,
}: Details): FormValues => {
  const entries = Object.entries(profileValues);
  const hasSameNationality = profileValues.passportNationality === bookedValues.passportNationality;
  const isNewer = ([name, value]: [string, unknown]): boolean => {
    // A detail that was removed from the profile stays in the trip.
    if (value === false || isEmpty(value)) return false;
    if (previousProfileValues) return !isDeepEqual(value, previousProfileValues[name]);
    // A device that has never saved this trip compares the expiry dates: a renewed passport or visa
    // expires later than the old one. A passport of another country is no renewal.
    const canBeRenewal =
      name === 'visaExpirationDate' || (name === 'passportExpiry' && hasSameNationality);
    return canBeRenewal && asText(value) > asText(bookedValues[name]);
  };
  const newerGroups = new Set(entries.filter(isNewer).map(([name]) => getFieldGroup(name)));
  return Object.fromEntries(entries.filter(([name]) => newerGroups.has(getFieldGroup(name))));
};
