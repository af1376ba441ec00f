import { isSameData } from '#/models/forms/valuePath';

import type { BookedTraveler } from './BookedTraveler';
import type { PassengerFormValues } from './passengerFormValues';
import { readTracingContact } from './readPassengerForm';

interface Saved {
  values: PassengerFormValues;
  /** The first traveller before and after their form was saved. */
  former: BookedTraveler;
  first: BookedTraveler;
}

/**
 * A companion with what the first traveller has given for all. Once it holds for that one alone it is taken back, but
 * nothing that the companion has told instead.
 */
export const updatePartialTravelerModel = (
  traveler: BookedTraveler,
  { values, former, first }: Saved,
): BookedTraveler => {
  const { destinationForAllPax, emergencyContactForAllPax, emergencyContactOptOut } = values;
  const share = (
    part: 'destinationAddress' | 'emergencyContact',
    isForAll: boolean | undefined,
    wasForAll: boolean,
  ) => {
    if (isForAll) return { [part]: first[part] };
    const isTakenBack = isForAll === false && wasForAll && isSameData(traveler[part], former[part]);
    return isTakenBack && { [part]: {} };
  };
  return traveler.change({
    ...share('destinationAddress', destinationForAllPax, former.destinationForAllPax),
    ...share(
      'emergencyContact',
      emergencyContactForAllPax && !emergencyContactOptOut,
      former.emergencyContactForAllPax,
    ),
    declinedEmergencyContact: emergencyContactOptOut ?? traveler.declinedEmergencyContact,
    ...readTracingContact(values),
  });
};
