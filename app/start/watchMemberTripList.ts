import { waitForIdle } from '#/platform/idle';
import type { AppStore, RootState } from '#/store/asyncActions';
import { syncMemberTripList } from '#/store/trips/syncMemberTripList';

import { watchState } from './watchState';

const selectWatchedState = ({ profile }: RootState) => ({
  listReadAt: profile.lastSuccessfulMyTripsCall,
});

/**
 * Sends trips that are missing on the member's list or should not be there. They can only be
 * compared after the list was loaded.
 */
export const watchMemberTripList = (store: AppStore): void =>
  watchState(store, selectWatchedState, ({ listReadAt }) => {
    if (listReadAt) void waitForIdle().then(() => store.dispatch(syncMemberTripList()));
  });
