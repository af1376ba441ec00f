import { createContext, useContext } from 'react';

import type { CountryInfo } from '#/models/forms/countries';
import type { FormValues } from '#/models/forms/valuePath';
import type { UserProfilePassengerUIModel } from '#/models/profile/UserProfilePassengerUIModel';
import type { PersonOwner } from '#/store/savePerson';

import type { ProfileSection } from '../shared/profileSections';

/** Whom the page is about. */
export interface TravelerContextValue {
  owner: Exclude<PersonOwner, 'new'>;
  person: UserProfilePassengerUIModel;
  /** What the profile knows, as forms hold it, and what is wrong with it. */
  values: FormValues;
  errors: FormValues;
  countries: readonly CountryInfo[];
  /** Opens a part to fill it in. */
  edit: (part: ProfileSection) => Promise<unknown>;
}

export const TravelerContext = createContext<TravelerContextValue | null>(null);

export const useTraveler = (): TravelerContextValue => {
  const traveler = useContext(TravelerContext);
  if (!traveler) throw new Error('A part of a traveller has to stand on the page of one');
  return traveler;
};
