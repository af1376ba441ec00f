import type { DestinationValues } from '#/models/cart/passengerFormValues';

import type { PersonField } from './PersonValues';
import { profileFields, type StoredField } from './profileFields';

/** What forms hold of a trip beside what the profile keeps. */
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

/** What a field is only true with: no passport has the number of one and the date of another. Most stand alone. */
export const getFieldGroup = (name: string): string => fieldGroups.get(name) ?? name;

/** The fields without which there is no such passport, number or contact. */
export const GROUP_KEY_FIELDS = [
  'passportNumber',
  'frequentFlyerNumber',
  'emergencyContactLastName',
] as const satisfies readonly PersonField[];

/** What one person can lend another: how to reach them, and whom to call. */
export const isShareable = (name: string): boolean =>
  ['email', 'contactDetails', 'emergencyContact'].includes(getFieldGroup(name));
