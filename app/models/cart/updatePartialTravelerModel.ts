import { isDeepEqual } from '#/models/forms/valuePath';

import type { BookedTraveler } from './BookedTraveler';
import type { PassengerFormValues } from './passengerFormValues';
import { readTracingContact } from './readPassengerForm';

interface SavedForm {
  values: PassengerFormValues;
  /** The first traveller before and after their form was saved. */
  previous: BookedTraveler;
  first: BookedTraveler;
}

/**
 * A companion with what the first traveller has given for all. Once it holds for that one alone it is taken back, but
 * nothing that the companion has told instead.
 */
export const updatePartialTravelerModel = (
  traveler: BookedTraveler,
  { values, previous, first }: SavedForm,
): BookedTraveler => {
  const { destinationForAllPax, emergencyContactForAllPax, emergencyContactOptOut } = values;
  const share = (
    part: 'destinationAddress' | 'emergencyContact',
    isForAll: boolean | undefined,
    wasForAll: boolean,
  ) => {
    if (isForAll) return { [part]: first[part] };
    const isTakenBack =
      isForAll === false && wasForAll && isDeepEqual(traveler[part], previous[part]);
    return isTakenBack && { [part]: {} };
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
