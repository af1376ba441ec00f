import { UserProfilePNRUIModel } from '#/models/profile/UserProfilePNRUIModel';
import { UserProfileUIModel, type ProfileRecord } from '#/models/profile/UserProfileUIModel';
import { PNRCollectionUIModel } from '#/models/trips/PNRCollectionUIModel';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';

import { rootReducer, type RootState } from './rootReducer';

interface Situation extends Partial<RootState> {
  /** The saved trips; `makeTrip` makes them. */
  trips?: readonly PNRUIModel[];
  /** Who is signed in. */
  member?: ProfileRecord;
  /** What the member's list of trips tells. */
  memberTrips?: readonly ConstructorParameters<typeof UserProfilePNRUIModel>[0][];
}

/** The store's state in some situation, for tests. Without one it is a guest's first start. */
export function makeState({
  trips = [],
  member,
  memberTrips = [],
  ...slices
}: Situation = {}): RootState {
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
    ...slices,
  };
}
