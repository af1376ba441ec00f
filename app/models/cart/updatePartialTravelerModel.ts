import { isDeepEqual } from '#/models/forms/valuePath';

import type { BookedTraveler } from './BookedTraveler';
import type { PassengerFormValues } from './passengerFormValues';
import { readTracingContact } from './readPassengerForm';

interface SavedForm {
  values: PassengerFormValues;
  previous: BookedTraveler;
  first: BookedTraveler;
}

/**
 * Copies the data that the first traveler has entered for all travelers to another one. If the
 * first traveler undoes this, the copies are removed, but not data that the other traveler has
 * changed since.
 */
export const updatePartialTravelerModel = (
  traveler: BookedTraveler,
  { values, previous, first }: SavedForm,
): BookedTraveler => {
  const { destinationForAllPax, emergencyContactForAllPax, emergencyContactOptOut } = values;
  const share = (
    field: 'destinationAddress' | 'emergencyContact',
    isForAll: boolean | undefined,
    wasForAll: boolean,
  ) => {
    if (isForAll) return { [field]: first[field] };
    const isUndone =
      isForAll === false && wasForAll && isDeepEqual(traveler[field], previous[field]);
    return isUndone && { [field]: {} };
  };
  return traveler.change({
    ...share('destinationAddress', destinationForAllPax, previous.destinationForAllPax),
    ...share(
      'emergencyContact',
      emergencyContactForAllPax && !emergencyContactOptOut,
      previous.emergencyContactForAllPax,
    ),
    declinedEmergencyContact: emergencyContactOptOut ?? traveler.declinedEmergencyContact,
    ...readTracingContact(values),
  });
};
