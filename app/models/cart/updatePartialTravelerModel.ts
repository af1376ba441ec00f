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

/** Servers can send an empty contact with an empty phone, or an address with only a country. */
const isFilled = ({ city, lastName }: { city?: string; lastName?: string }): boolean =>
  Boolean(city || lastName);

/**
 * Copies the data that the first traveler has entered for all travelers to another one. If the
 * first traveler changes or undoes this, the copies are updated or removed, but not data that the
 * other traveler has changed since.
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
    const isCopy = wasForAll && isDeepEqual(traveler[field], previous[field]);
    if (isForAll && isFilled(first[field])) {
      const isChanged = wasForAll && !isCopy && isFilled(traveler[field]);
      return !isChanged && { [field]: first[field] };
    }
    return isForAll !== undefined && isCopy && { [field]: {} };
  };
  const sharedContact = share(
    'emergencyContact',
    emergencyContactForAllPax && !emergencyContactOptOut,
    previous.emergencyContactForAllPax,
  );
  const hasOwnContact = !sharedContact && isFilled(traveler.emergencyContact);
  const isDeclined = hasOwnContact ? undefined : emergencyContactOptOut;
  return traveler.change({
    ...share('destinationAddress', destinationForAllPax, previous.destinationForAllPax),
    ...sharedContact,
    declinedEmergencyContact: isDeclined ?? traveler.declinedEmergencyContact,
    ...readTracingContact(values),
  });
};
