import type { BookingTextField } from '#/models/person/PersonValues';
import plainDetails from '#/static/seeds/plainDetails.json';

/** What a booking keeps of a person as it was told. Phones have a form of their own. */
export interface BookedPerson extends Record<BookingTextField, string | null> {
  /** A number as text, given by the airline. */
  id: string | null;
  countryCode: string | null;
  stateCode: string | null;
  requiresUpdateProfile: boolean | null;
  /** The reason for a trip to Havana, where one has to be declared. */
  restrictionsHabanaId: number | null;
}

/** Of whom nothing is known yet. */
export const bookedPersonDefaults: BookedPerson = {
  ...plainDetails,
  firstName: null,
  middleName: null,
  lastName: null,
  nickname: null,
  id: null,
  countryCode: null,
  stateCode: null,
  requiresUpdateProfile: null,
  restrictionsHabanaId: null,
};
