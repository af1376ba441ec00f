import { associateKnownTrips } from '#/flows/actions/associateMember';
import { whenIdle } from '#/platform/idle';
import type { AppStore, RootState } from '#/store/asyncActions';
import { getMemberNumber } from '#/store/sessionSelectors';

import { followState } from './followState';

/** What the upkeep follows. */
const look = (state: RootState) => ({
  tripsCollection: state.tripsCollection,
  isConnected: state.network.isConnected,
  member: getMemberNumber(state),
});

/** Sees to it from now on that the member's number is in their trips: what their level gives costs nothing then. */
export const followMemberNumber = (store: AppStore): void =>
  followState(store, look, ({ isConnected, member }) => {
    if (isConnected && member) void whenIdle().then(() => store.dispatch(associateKnownTrips()));
  });
