import { isTravelingOn } from '#/models/trips/isTripOwnedByAnotherMember';
import { hadAllLegsLanded } from '#/models/trips/legProgress';
import type { AppThunk } from '#/store/asyncActions';
import { restrictDispatch } from '#/store/restrictDispatch';
import { getMember, getMemberNumber } from '#/store/sessionSelectors';

import { getAllPNRFromTripCollection, isTripStored } from './reservationSelectors';
import { addTripToProfile, removeTripFromProfile } from './tripActions';

/**
 * Sends the trips that the member has added and removed on this device to the server, if that has
 * failed before or the member was a guest then. After a sign-out, only the trips on the server's
 * list are left.
 */
export const syncMemberTripList = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const state = getState();
  const member = getMember(state);
  if (!member) return;
  const added = getAllPNRFromTripCollection(state)
    .filter((pnr) => !pnr.isOnMemberList && !hadAllLegsLanded(pnr.getAllLegs()))
    .filter((pnr) =>
      pnr.owner ? pnr.owner === getMemberNumber(state) : isTravelingOn(pnr, member),
    );
  // A trip that was added again stays.
  const removed = state.profile.removedTrips.filter((pnrCode) => !isTripStored(state, pnrCode));
  const send = restrictDispatch(dispatch, { showsFailure: false });
  for (const { pnrCode } of added) await send(addTripToProfile({ pnrCode }));
  for (const pnrCode of removed) await send(removeTripFromProfile({ pnrCode }));
};
