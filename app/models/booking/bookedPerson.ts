import type { BookingTextField } from '#/models/person/PersonValues';
import plainDetails from '#/static/seeds/plainDetails.json';

export interface BookedPerson extends Record<BookingTextField, string | null> {
  /** A number as text. The server assigns it. */
  id: string | null;
  countryCode: string | null;
  stateCode: string | null;
  requiresUpdateProfile: boolean | null;
  restrictionsHabanaId: number | null;
}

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
