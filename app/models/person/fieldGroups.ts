import type { DestinationValues } from '#/models/cart/passengerFormValues';

import type { PersonField } from './PersonValues';
import { profileFields, type StoredField } from './profileFields';

const tripFields = {
  emergencyContactOptOut: 'emergencyContact',
  emergencyContactForAllPax: 'emergencyContact',
  visaCountry: 'visas',
  destinationForAllPax: 'destination',
  destinationCountry: 'destination',
  destinationAddress: 'destination',
  destinationApt: 'destination',
  destinationCity: 'destination',
  destinationState: 'destination',
  destinationZipCode: 'destination',
  finalDestination: 'destination',
  isUSATransit: 'destination',
} satisfies Record<keyof DestinationValues, 'destination'> & Record<string, string>;

const fieldGroups = new Map<string, string>(Object.entries(tripFields));
for (const [name, { part, index }] of Object.entries<StoredField>(profileFields)) {
  fieldGroups.set(name, `${part}${index || ''}`);
}

/**
 * Fields of one group are only valid together, such as the number and the expiry date of a
 * passport. Most fields are a group of their own.
 */
export const getFieldGroup = (name: string): string => fieldGroups.get(name) ?? name;

export const GROUP_KEY_FIELDS = [
  'passportNumber',
  'frequentFlyerNumber',
  'emergencyContactLastName',
] as const satisfies readonly PersonField[];

/**
 * True if another traveler can use the same value: how to reach them, and the emergency contact.
 */
export const isShareable = (name: string): boolean =>
  ['email', 'contactDetails', 'emergencyContact'].includes(getFieldGroup(name));
