import { associateStoredTrips } from '#/flows/actions/associateMember';
import { waitForIdle } from '#/platform/idle';
import type { AppStore, RootState } from '#/store/asyncActions';
import { getMemberNumber } from '#/store/sessionSelectors';

import { watchState } from './watchState';

/** What the upkeep follows. */
const look = (state: RootState) => ({
  tripsCollection: state.tripsCollection,
  isConnected: state.network.isConnected,
  member: getMemberNumber(state),
});

/** Sees to it from now on that the member's number is in their trips: what their level gives costs nothing then. */
export const watchMissingMemberNumbers = (store: AppStore): void =>
  watchState(store, look, ({ isConnected, member }) => {
    if (isConnected && member)
      void waitForIdle().then(() => store.dispatch(associateStoredTrips()));
  });
