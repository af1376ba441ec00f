import { showMessage } from '#/config/showMessage';
import TranslateManager from '#/config/TranslateManager';
import type { AppThunk } from '#/store/asyncActions';
import { flushPersistedState } from '#/store/persistence/storeWriter';
import { checkIsSignedIn } from '#/store/sessionSelectors';

/**
 * Keeps the trips that have come to this device. What the phone has no room for is gone when the app starts again: a
 * guest is told so, as only a member's list has it all the same.
 */
export const persistNewTrips = (): AppThunk<Promise<void>> => async (_dispatch, getState) => {
  const isKept = !(await flushPersistedState()).includes('tripsCollection');
  if (isKept || checkIsSignedIn(getState())) return;
  void showMessage(
    TranslateManager.get('NATIVE_TRIP_NOT_KEPT_TITLE'),
    TranslateManager.get('NATIVE_TRIP_NOT_KEPT'),
  );
};
