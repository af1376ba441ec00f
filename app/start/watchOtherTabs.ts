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
import { setStoredFormPassengerDetail } from '#/store/appActions';
import type { AppStore, AppThunk } from '#/store/asyncActions';
import { listStoredParts } from '#/store/persistence/persistor';
import { loadStoredSlice } from '#/store/persistence/readStoredState';
import { flushPersistedState } from '#/store/persistence/storeWriter';
import { loadStoredSession } from '#/store/profile/otherTabsSession';
import { refreshProfile } from '#/store/profile/renewSession';
import { applySignOutFromOtherTab } from '#/store/profile/signOut';
import { checkIsGuest, getMember, getMemberNumber, getUserToken } from '#/store/sessionSelectors';
import { cleanOldPNRs } from '#/store/trips/tripCollectionActions';

/**
 * Signs the member out after another tab has done so. A tab that was asleep gets this message late.
 * If a member has signed in since, it reloads with that session, so that it does not overwrite the
 * stored data. Resolves with true if the user is signed out now.
 */
export const handleSignOutInOtherTab =
  (message: TabMessage): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const { userToken } = await loadStoredSession();
    if (userToken && userToken !== getUserToken(getState())) {
      if (!checkIsGuest(getState())) reloadTab();
      return false;
    }
    dispatch(applySignOutFromOtherTab(message));
    return true;
  };

const serializeTravelers = ({ passengerData, travelers }: UserProfileUIModel): string =>
  JSON.stringify([passengerData, travelers]);

/**
 * Fetches the profile again if another tab has changed a traveler in it, so that a booking in this
 * tab uses the new data.
 */
const syncProfileWithOtherTabs = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const storedProfile = (await loadStoredSlice('profile')).profileData.userProfile;
  const member = getMember(getState());
  const isSame = storedProfile && member && storedProfile.ffNumber === member.ffNumber;
  if (isSame && serializeTravelers(storedProfile) !== serializeTravelers(member))
    await dispatch(refreshProfile());
};

const hasSharedReservation = (trips: TripsCollectionState, trip: SavedTrip): boolean =>
  trips.some((other) => trip.getAllPNR().some(({ pnrCode }) => hasReservation(other, pnrCode)));

/**
 * Applies what the user has added and removed in other tabs. `written` contains the trips that this
 * tab has just stored.
 */
const syncTripsWithOtherTabs =
  (written: TripsCollectionState): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // Read the codes first: trips that are refreshed meanwhile are stored again.
    const codes = await listStoredParts('tripsCollection');
    const removed = written.filter((trip) => !codes.some((code) => hasReservation(trip, code)));
    const storedTrips = await loadStoredSlice('tripsCollection');
    const { member } = await loadStoredSession();
    if (member !== getMemberNumber(getState())) return;
    const { tripsCollection: trips } = getState();
    const added = storedTrips.filter((trip) => !hasSharedReservation([...written, ...trips], trip));
    const remaining = Navigation.canGoBack()
      ? trips
      : filterStable(trips, (trip) => !hasSharedReservation(removed, trip));
    if (remaining !== trips || added.length > 0) dispatch(cleanOldPNRs([...remaining, ...added]));
  };

/**
 * When the user returns to this browser tab, applies what has changed in other tabs: the signed-in
 * member, the trips, the member's travelers, and the passenger details of a guest. Open screens
 * stay open.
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
    const storedSlice = await loadStoredSlice('kx').catch(() => getState().kx);
    const { passengerDetail } = storedSlice.storedForm;
    if (JSON.stringify(passengerDetail) === JSON.stringify(getDetails())) return;
    dispatch(setStoredFormPassengerDetail(passengerDetail));
  });
};
