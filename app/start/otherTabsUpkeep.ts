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
import { cleanOldPNRs } from '#/store/api/tripCollectionActions';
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

/** Whether one of these trips has a reservation of another one. */
const isAmong = (trips: TripsCollectionState, trip: SavedTrip): boolean =>
  trips.some((held) => trip.getAllPNR().some(({ pnrCode }) => hasReservation(held, pnrCode)));

/** Adds and removes what the same person has added and removed in other tabs. This one has just `written` its own trips. */
const followTripsOfTabs =
  (written: TripsCollectionState): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // First of all: what is read anew meanwhile is written again.
    const codes = await listKeptParts('tripsCollection');
    const removed = written.filter((trip) => !codes.some((code) => hasReservation(trip, code)));
    const kept = await readAgain('tripsCollection');
    const { member } = await readKeptSession();
    if (member !== getMemberNumber(getState())) return;
    const { tripsCollection: trips } = getState();
    const added = kept.filter((trip) => !isAmong([...written, ...trips], trip));
    // What is open may still need it.
    const left = Navigation.canClose() ? trips : keepOnly(trips, (trip) => !isAmong(removed, trip));
    if (left !== trips || added.length > 0) dispatch(cleanOldPNRs([...left, ...added]));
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
    if (!unwritten.includes('tripsCollection'))
      await dispatch(followTripsOfTabs(tripsCollection)).catch(() => undefined);
    if (checkIsGuest(getState()) && !unwritten.includes('profile')) {
      const { userToken } = await readKeptSession();
      if (userToken && !Navigation.canClose() && isConnected()) restartTab();
    }
    if (!unwritten.includes('profile'))
      await dispatch(followProfileOfTabs()).catch(() => undefined);
    if (unwritten.includes('kx')) return;
    const kept = await readAgain('kx').catch(() => getState().kx);
    const { passengerDetail } = kept.storedForm;
    if (JSON.stringify(passengerDetail) === JSON.stringify(getDetails())) return;
    dispatch(setStoredFormPassengerDetail(passengerDetail));
  });
};
