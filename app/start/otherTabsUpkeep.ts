import { AppState } from 'react-native';

import { isConnected } from '#/platform/network';
import { Navigation } from '#/platform/navigation';
import { restartTab } from '#/platform/other-tabs';
import { setStoredFormPassengerDetail } from '#/store/appActions';
import type { AppStore } from '#/store/asyncActions';
import { readAgain } from '#/store/persistence/readStoredState';
import { writeStore } from '#/store/persistence/writeStore';
import { checkIsGuest } from '#/store/sessionSelectors';

/**
 * Whoever comes back to this tab of the browser finds who has signed in in another one, so that no two members use it at
 * once, and what a guest has told of themselves there. What is open goes on as it is.
 */
export const followOtherTabs = ({ dispatch, getState }: AppStore): void => {
  const getDetails = () => getState().kx.storedForm.passengerDetail;

  AppState.addEventListener('change', async (status) => {
    if (status !== 'active') return;
    const unwritten = await writeStore();
    if (checkIsGuest(getState()) && !unwritten.includes('profile')) {
      const { profileData } = await readAgain('profile').catch(() => getState().profile);
      if (profileData.userToken && !Navigation.canClose() && isConnected()) restartTab();
    }
    if (unwritten.includes('kx')) return;
    const kept = await readAgain('kx').catch(() => getState().kx);
    const { passengerDetail } = kept.storedForm;
    if (JSON.stringify(passengerDetail) === JSON.stringify(getDetails())) return;
    dispatch(setStoredFormPassengerDetail(passengerDetail));
  });
};
