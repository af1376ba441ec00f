import { UserProfilePNRUIModel } from '#/models/profile/UserProfilePNRUIModel';
import { UserProfileUIModel, type ProfileRecord } from '#/models/profile/UserProfileUIModel';
import { PNRCollectionUIModel } from '#/models/trips/PNRCollectionUIModel';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';

import { createAirportsMap, type PlainAirport } from './airportsMap';
import { rootReducer, type RootState } from './rootReducer';

interface StateOptions extends Partial<RootState> {
  trips?: readonly PNRUIModel[];
  member?: ProfileRecord;
  memberTrips?: readonly ConstructorParameters<typeof UserProfilePNRUIModel>[0][];
  airports?: readonly PlainAirport[];
}

export function makeState({
  trips = [],
  member,
  memberTrips = [],
  airports = [],
  ...slices
}: StateOptions = {}): RootState {
  const initial = rootReducer(undefined, { type: '' });
  return {
    ...initial,
    tripsCollection: trips.map((trip) => new PNRCollectionUIModel({ items: [trip] })),
    profile: {
      ...initial.profile,
      ...(member && {
        profileData: { userToken: 'token', userProfile: new UserProfileUIModel(member) },
      }),
      myTrips: memberTrips.map((trip) => new UserProfilePNRUIModel(trip)),
    },
    airport: { ...initial.airport, airportsMapModel: createAirportsMap(airports) },
    ...slices,
  };
}
