import { showMainRoot } from '#/config/showMainRoot';
import { TabIndex } from '#/config/tabs';
import type { AppThunk } from '#/store/asyncActions';
import { signOut } from '#/store/profile/signOut';
import { checkIsSignedIn } from '#/store/sessionSelectors';

/**
 * Resets all tabs, so that the next person who uses the device does not see what the member had
 * open.
 */
export const signOutAndResetTabs = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  await dispatch(signOut());
  if (!checkIsSignedIn(getState())) await showMainRoot(TabIndex.PROFILE);
};
