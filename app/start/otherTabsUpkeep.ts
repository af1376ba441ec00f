import { AppState } from 'react-native';

import type { UserProfileUIModel } from '#/models/profile/UserProfileUIModel';
import { isConnected } from '#/platform/network';
import { Navigation } from '#/platform/navigation';
import { restartTab, type TabNews } from '#/platform/other-tabs';
import { keepOnly } from '#/reducers/keepOnly';
import {
  hasReservation,
  type SavedTrip,
  type TripsCollectionState,
} from '#/reducers/tripsCollection';
import { readMember } from '#/store/api/renewSession';
import { setTrips } from '#/store/api/tripCollectionActions';
import { setStoredFormPassengerDetail } from '#/store/appActions';
import type { AppStore, AppThunk } from '#/store/asyncActions';
import { readKeptSession } from '#/store/endMemberOfOtherTabs';
import { listKeptParts } from '#/store/persistence/persistor';
import { readAgain } from '#/store/persistence/readStoredState';
import { writeStore } from '#/store/persistence/writeStore';
import { checkIsGuest, getMember, getMemberNumber, getUserToken } from '#/store/sessionSelectors';
import { followSignOut } from '#/store/signOut';

/**
 * Another tab has signed the member out, and so does this one. A tab that slept hears of it late: where somebody has
 * signed in since, it begins anew with them, and writes nothing over what the device keeps of them. Answers whether
 * nobody is signed in now.
 */
export const hearOfSignOut =
  (news: TabNews): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const { userToken } = await readKeptSession();
    if (userToken && userToken !== getUserToken(getState())) {
      if (!checkIsGuest(getState())) restartTab();
      return false;
    }
    dispatch(followSignOut(news));
    return true;
  };

/** Who flies with the member, the member included, as text to compare. */
const describePeople = ({ passengerData, travelers }: UserProfileUIModel): string =>
  JSON.stringify([passengerData, travelers]);

/** Reads the member's profile anew where another tab has corrected somebody in it: a booking of this one follows. */
const followProfileOfTabs = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const kept = (await readAgain('profile')).profileData.userProfile;
  const member = getMember(getState());
  const isSame = kept && member && kept.ffNumber === member.ffNumber;
  if (isSame && describePeople(kept) !== describePeople(member)) await dispatch(readMember());
};

/** Adds and removes what the same person has added and removed in other tabs. This one has `written` its own trips. */
const followTripsOfTabs =
  (written: TripsCollectionState): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const codes = await listKeptParts('tripsCollection');
    const kept = await readAgain('tripsCollection');
    const { member } = await readKeptSession();
    if (member !== getMemberNumber(getState())) return;
    const { tripsCollection: trips } = getState();
    // What is open may still need it.
    const isRemoved = (trip: SavedTrip) =>
      !Navigation.canClose() &&
      written.includes(trip) &&
      !codes.some((code) => hasReservation(trip, code));
    const isNew = (trip: SavedTrip) =>
      !trips.some((held) => trip.getAllPNR().some(({ pnrCode }) => hasReservation(held, pnrCode)));
    const added = kept.filter(isNew);
    const left = keepOnly(trips, (trip) => !isRemoved(trip));
    if (left !== trips || added.length > 0) dispatch(setTrips([...left, ...added]));
  };

/**
 * Whoever comes back to this tab of the browser finds who has signed in in another one, so that no two members use it at
 * once, the trips as they were added and removed there, and what was told there of a member's people or by a guest of
 * themselves. What is open goes on as it is.
 */
export const followOtherTabs = ({ dispatch, getState }: AppStore): void => {
  const getDetails = () => getState().kx.storedForm.passengerDetail;

  AppState.addEventListener('change', async (status) => {
    if (status !== 'active') return;
    const { tripsCollection } = getState();
    const unwritten = await writeStore();
    if (checkIsGuest(getState()) && !unwritten.includes('profile')) {
      const { userToken } = await readKeptSession();
      if (userToken && !Navigation.canClose() && isConnected()) restartTab();
    }
    if (!unwritten.includes('profile'))
      await dispatch(followProfileOfTabs()).catch(() => undefined);
    if (!unwritten.includes('tripsCollection'))
      await dispatch(followTripsOfTabs(tripsCollection)).catch(() => undefined);
    if (unwritten.includes('kx')) return;
    const kept = await readAgain('kx').catch(() => getState().kx);
    const { passengerDetail } = kept.storedForm;
    if (JSON.stringify(passengerDetail) === JSON.stringify(getDetails())) return;
    dispatch(setStoredFormPassengerDetail(passengerDetail));
  });
};
