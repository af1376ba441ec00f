import { showMessage } from '#/config/showMessage';
import TranslateManager from '#/config/TranslateManager';
import type { AppThunk } from '#/store/asyncActions';
import { flushPersistedState } from '#/store/persistence/storeWriter';
import { checkIsSignedIn } from '#/store/sessionSelectors';

/**
 * Writes new trips to the device. If it has no space left, they are gone after a restart, and a
 * guest sees a message. A member does not need one, because the member's list contains the trips.
 */
export const persistNewTrips = (): AppThunk<Promise<void>> => async (_dispatch, getState) => {
  const isStored = !(await flushPersistedState()).includes('tripsCollection');
  if (isStored || checkIsSignedIn(getState())) return;
  void showMessage(
    TranslateManager.get('NATIVE_TRIP_NOT_KEPT_TITLE'),
    TranslateManager.get('NATIVE_TRIP_NOT_KEPT'),
  );
};

/** Writes the boarding passes after a check-in. They must open offline at the gate. */
export const persistBoardingPasses = (): AppThunk<Promise<void>> => async () => {
  const unwritten = await flushPersistedState();
  if (!unwritten.includes('boardingPasses') && !unwritten.includes('tripsCollection')) return;
  void showMessage(
    TranslateManager.get('NATIVE_BOARDING_PASS_NOT_KEPT_TITLE'),
    TranslateManager.get('NATIVE_BOARDING_PASS_NOT_KEPT'),
  );
};
