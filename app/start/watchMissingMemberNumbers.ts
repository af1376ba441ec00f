import { associateStoredTrips } from '#/flows/actions/associateMember';
import { waitForIdle } from '#/platform/idle';
import type { AppStore, RootState } from '#/store/asyncActions';
import { getMemberNumber } from '#/store/sessionSelectors';

import { watchState } from './watchState';

const selectWatchedState = (state: RootState) => ({
  tripsCollection: state.tripsCollection,
  isConnected: state.network.isConnected,
  member: getMemberNumber(state),
});

export const watchMissingMemberNumbers = (store: AppStore): void =>
  watchState(store, selectWatchedState, ({ isConnected, member }) => {
    if (isConnected && member)
      void waitForIdle().then(() => store.dispatch(associateStoredTrips()));
  });
