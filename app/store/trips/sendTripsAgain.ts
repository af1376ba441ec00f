import { fliesOn } from '#/models/trips/isOfAnother';
import { hadAllLegsLanded } from '#/models/trips/legProgress';
import { getAllPNRFromTripCollection, isTripHeld } from '#/store/api/reservationSelectors';
import type { AppThunk } from '#/store/asyncActions';
import { getMember, getMemberNumber } from '#/store/sessionSelectors';
import { shownByScreen } from '#/store/shownByScreen';

import { addTripToProfile, removeTripFromProfile } from './tripActions';

/**
 * Tells the airline which trips the member has added and removed here, where it could not take that before, or they were
 * a guest then: a sign-out leaves only what is on its list.
 */
export const sendTripsAgain = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const state = getState();
  const member = getMember(state);
  if (!member) return;
  const added = getAllPNRFromTripCollection(state)
    .filter((pnr) => !pnr.isOnMemberList && !hadAllLegsLanded(pnr.getAllLegs()))
    .filter((pnr) => (pnr.owner ? pnr.owner === getMemberNumber(state) : fliesOn(pnr, member)));
  // Who has one again keeps it.
  const removed = state.profile.removedTrips.filter((pnrCode) => !isTripHeld(state, pnrCode));
  const send = shownByScreen(dispatch);
  for (const { pnrCode } of added) await send(addTripToProfile({ pnrCode }));
  for (const pnrCode of removed) await send(removeTripFromProfile({ pnrCode }));
};
