import { AppState } from 'react-native';

import { setStoredFormPassengerDetail } from '#/store/appActions';
import type { AppStore } from '#/store/asyncActions';
import { readAgain } from '#/store/persistence/readStoredState';
import { writeStore } from '#/store/persistence/writeStore';

/** Whoever comes back to this tab of the browser finds what they have told of themselves in another one. */
export const followOtherTabs = ({ dispatch, getState }: AppStore): void => {
  const getDetails = () => getState().kx.storedForm.passengerDetail;

  AppState.addEventListener('change', async (status) => {
    if (status !== 'active' || (await writeStore()).includes('kx')) return;
    const kept = await readAgain('kx').catch(() => getState().kx);
    const { passengerDetail } = kept.storedForm;
    if (JSON.stringify(passengerDetail) === JSON.stringify(getDetails())) return;
    dispatch(setStoredFormPassengerDetail(passengerDetail));
  });
};
