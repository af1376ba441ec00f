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

type SharedData = Partial<Record<'city' | 'lastName', string>>;

/** Servers can send an empty contact with an empty phone, or an address with only a country. */
const isFilled = ({ city, lastName }: SharedData): boolean => Boolean(city || lastName);

/**
 * Returns the data of a traveler after the first one has saved theirs. `former` was for all
 * travelers until then, and `current` is now. What the traveler has changed in between stays.
 */
const applySharedData = <Data extends SharedData>(
  own: Data,
  { former, current }: Record<'former' | 'current', Data | false>,
) => {
  const shared = current && isFilled(current) && current;
  if (!former) return shared || own;
  const isChanged = isFilled(own) && !isDeepEqual(own, former);
  return isChanged ? own : shared || {};
};

/**
 * Companions often start with the email address and phone number of the first traveler. They get
 * the correction, too.
 */
const getCorrectedContact = (
  { email, phones }: BookedTraveler,
  { previous, first }: Omit<SavedForm, 'values'>,
) => ({
  email: email && email === previous.email ? first.email : email,
  phones: phones?.items.length && isDeepEqual(phones, previous.phones) ? first.phones : phones,
});

/** Updates another traveler after the first one has saved data that can be for all travelers. */
export const updatePartialTravelerModel = (
  traveler: BookedTraveler,
  { values, previous, first }: SavedForm,
): BookedTraveler => {
  const destinationAddress = applySharedData(traveler.destinationAddress, {
    former: previous.destinationForAllPax && previous.destinationAddress,
    current: first.destinationForAllPax && first.destinationAddress,
  });
  const emergencyContact = applySharedData(traveler.emergencyContact, {
    former: previous.emergencyContactForAllPax && previous.emergencyContact,
    current:
      first.emergencyContactForAllPax && !first.declinedEmergencyContact && first.emergencyContact,
  });
  const hasOwnContact = isFilled(emergencyContact) && emergencyContact !== first.emergencyContact;
  const isDeclined = hasOwnContact ? undefined : values.emergencyContactOptOut;
  return traveler.change({
    ...getCorrectedContact(traveler, { previous, first }),
    destinationAddress,
    emergencyContact,
    declinedEmergencyContact: isDeclined ?? traveler.declinedEmergencyContact,
    ...readTracingContact(values),
  });
};
