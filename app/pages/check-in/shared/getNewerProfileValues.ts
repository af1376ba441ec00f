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

const EXPIRY_FIELDS = ['passportExpiry', 'visaExpirationDate'];

/** Returns the details that were changed in the profile after the server had received them. */
export const getNewerProfileValues = ({
  profileValues,
  previousProfileValues,
  bookedValues,
}: Details): FormValues => {
  const entries = Object.entries(profileValues);
  const isNewer = ([name, value]: [string, unknown]): boolean => {
    // A detail that was removed from the profile stays in the trip.
    if (value === false || isEmpty(value)) return false;
    // A device that has never saved this trip compares the expiry dates: a renewed passport or visa
    // expires later than the old one.
    return previousProfileValues
      ? !isDeepEqual(value, previousProfileValues[name])
      : EXPIRY_FIELDS.includes(name) && asText(value) > asText(bookedValues[name]);
  };
  const newerGroups = new Set(entries.filter(isNewer).map(([name]) => getFieldGroup(name)));
  return Object.fromEntries(entries.filter(([name]) => newerGroups.has(getFieldGroup(name))));
};
