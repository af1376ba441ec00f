import type { List } from 'immutable';

import { isDeepEqual } from '#/models/forms/valuePath';

import type { BookedTraveler } from './BookedTraveler';
import type { PassengerFormValues } from './passengerFormValues';
import { readTracingContact } from './readPassengerForm';

/** The values belong to a traveler, or to the infant of the traveler `infantOwnerId`. */
export const applyPassengerValues = (
  travelers: List<BookedTraveler>,
  values: PassengerFormValues,
  travelerId?: string,
  infantOwnerId?: string,
): List<BookedTraveler> =>
  travelers.map((traveler) => {
    if (infantOwnerId) {
      return traveler.id === infantOwnerId ? traveler.updateTravelerWithInfant(values) : traveler;
    }
    return traveler.id === travelerId ? traveler.updateTravelerModel(values) : traveler;
  });

interface SavedForm {
  values: PassengerFormValues;
  previous: BookedTraveler;
  first: BookedTraveler;
}

const isFilled = (record: object): boolean => Object.values(record).some(Boolean);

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
    if (isForAll && isFilled(first[field])) return { [field]: first[field] };
    const isCopyToRemove =
      isForAll !== undefined && wasForAll && isDeepEqual(traveler[field], previous[field]);
    return isCopyToRemove && { [field]: {} };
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
