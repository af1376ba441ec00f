import { shallowEqual } from 'react-redux';

import { associateKnownTrips } from '#/flows/actions/associateMember';
import { whenIdle } from '#/platform/idle';
import type { AppStore, RootState } from '#/store/asyncActions';
import { getMemberNumber } from '#/store/sessionSelectors';

/** What the upkeep follows. */
const look = (state: RootState) => ({
  tripsCollection: state.tripsCollection,
  isConnected: state.network.isConnected,
  member: getMemberNumber(state),
});

/** Sees to it from now on that the member's number is in their trips: what their level gives costs nothing then. */
export const followMemberNumber = ({ dispatch, getState, subscribe }: AppStore): void => {
  let former: Partial<ReturnType<typeof look>> = {};
  const follow = () => {
    const now = look(getState());
    if (shallowEqual(now, former)) return;
    former = now;
    if (now.isConnected && now.member) void whenIdle().then(() => dispatch(associateKnownTrips()));
  };
  follow();
  subscribe(follow);
};
