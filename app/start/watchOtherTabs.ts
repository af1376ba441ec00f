import { AppState } from 'react-native';

import type { UserProfileUIModel } from '#/models/profile/UserProfileUIModel';
import { isConnected } from '#/platform/network';
import { Navigation } from '#/platform/navigation';
import { reloadTab, type TabMessage } from '#/platform/other-tabs';
import { filterStable } from '#/reducers/filterStable';
import {
  hasReservation,
  type SavedTrip,
  type TripsCollectionState,
} from '#/reducers/tripsCollection';
import { refreshProfile } from '#/store/api/renewSession';
import { cleanOldPNRs } from '#/store/api/tripCollectionActions';
import { setStoredFormPassengerDetail } from '#/store/appActions';
import type { AppStore, AppThunk } from '#/store/asyncActions';
import { loadStoredSession } from '#/store/otherTabsSession';
import { listStoredParts } from '#/store/persistence/persistor';
import { loadStoredSlice } from '#/store/persistence/readStoredState';
import { flushPersistedState } from '#/store/persistence/storeWriter';
import { checkIsGuest, getMember, getMemberNumber, getUserToken } from '#/store/sessionSelectors';
import { applySignOutFromOtherTab } from '#/store/signOut';

/**
 * Another tab has signed the member out, and so does this one. A tab that slept hears of it late: where somebody has
 * signed in since, it begins anew with them, and writes nothing over what the device keeps of them. Answers whether
 * nobody is signed in now.
 */
export const handleSignOutInOtherTab =
  (news: TabMessage): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const { userToken } = await loadStoredSession();
    if (userToken && userToken !== getUserToken(getState())) {
      if (!checkIsGuest(getState())) reloadTab();
      return false;
    }
    dispatch(applySignOutFromOtherTab(news));
    return true;
  };

/** Who flies with the member, the member included, as text to compare. */
const serializeTravelers = ({ passengerData, travelers }: UserProfileUIModel): string =>
  JSON.stringify([passengerData, travelers]);

/** Reads the member's profile anew where another tab has corrected somebody in it: a booking of this one follows. */
const syncProfileWithOtherTabs = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const kept = (await loadStoredSlice('profile')).profileData.userProfile;
  const member = getMember(getState());
  const isSame = kept && member && kept.ffNumber === member.ffNumber;
  if (isSame && serializeTravelers(kept) !== serializeTravelers(member))
    await dispatch(refreshProfile());
};

/** Whether one of these trips has a reservation of another one. */
const hasSharedReservation = (trips: TripsCollectionState, trip: SavedTrip): boolean =>
  trips.some((held) => trip.getAllPNR().some(({ pnrCode }) => hasReservation(held, pnrCode)));

/** Adds and removes what the same person has added and removed in other tabs. This one has just `written` its own trips. */
const syncTripsWithOtherTabs =
  (written: TripsCollectionState): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // First of all: what is read anew meanwhile is written again.
    const codes = await listStoredParts('tripsCollection');
    const removed = written.filter((trip) => !codes.some((code) => hasReservation(trip, code)));
    const kept = await loadStoredSlice('tripsCollection');
    const { member } = await loadStoredSession();
    if (member !== getMemberNumber(getState())) return;
    const { tripsCollection: trips } = getState();
    const added = kept.filter((trip) => !hasSharedReservation([...written, ...trips], trip));
    // What is open may still need it.
    const left = Navigation.canGoBack()
      ? trips
      : filterStable(trips, (trip) => !hasSharedReservation(removed, trip));
    if (left !== trips || added.length > 0) dispatch(cleanOldPNRs([...left, ...added]));
  };

/**
 * Whoever comes back to this tab of the browser finds who has signed in in another one, so that no two members use it at
 * once, the trips as they were added and removed there, and what was told there of a member's people or by a guest of
 * themselves. What is open goes on as it is.
 */
export const watchOtherTabs = ({ dispatch, getState }: AppStore): void => {
  const getDetails = () => getState().kx.storedForm.passengerDetail;

  AppState.addEventListener('change', async (status) => {
    if (status !== 'active') return;
    const { tripsCollection } = getState();
    const unwritten = await flushPersistedState();
    if (!unwritten.includes('tripsCollection'))
      await dispatch(syncTripsWithOtherTabs(tripsCollection)).catch(() => undefined);
    if (checkIsGuest(getState()) && !unwritten.includes('profile')) {
      const { userToken } = await loadStoredSession();
      if (userToken && !Navigation.canGoBack() && isConnected()) reloadTab();
    }
    if (!unwritten.includes('profile'))
      await dispatch(syncProfileWithOtherTabs()).catch(() => undefined);
    if (unwritten.includes('kx')) return;
    const kept = await loadStoredSlice('kx').catch(() => getState().kx);
    const { passengerDetail } = kept.storedForm;
    if (JSON.stringify(passengerDetail) === JSON.stringify(getDetails())) return;
    dispatch(setStoredFormPassengerDetail(passengerDetail));
  });
};
