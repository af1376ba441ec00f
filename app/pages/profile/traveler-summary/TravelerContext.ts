import { createContext, useContext } from 'react';

import type { CountryInfo } from '#/models/forms/countries';
import type { FormValues } from '#/models/forms/valuePath';
import type { UserProfilePassengerUIModel } from '#/models/profile/UserProfilePassengerUIModel';
import type { PersonOwner } from '#/store/profile/savePerson';

import type { ProfileSection } from '../shared/profileSections';

export interface TravelerContextValue {
  owner: Exclude<PersonOwner, 'new'>;
  person: UserProfilePassengerUIModel;
  values: FormValues;
  errors: FormValues;
  countries: readonly CountryInfo[];
  edit: (section: ProfileSection) => Promise<unknown>;
}

export const TravelerContext = createContext<TravelerContextValue | null>(null);

export const useTraveler = (): TravelerContextValue => {
  const traveler = useContext(TravelerContext);
  if (!traveler) throw new Error('useTraveler needs a TravelerContext');
  return traveler;
};
