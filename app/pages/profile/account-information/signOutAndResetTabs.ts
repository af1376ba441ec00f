import { showMainRoot } from '#/config/showMainRoot';
import { TabIndex } from '#/config/tabs';
import type { AppThunk } from '#/store/asyncActions';
import { checkIsSignedIn } from '#/store/sessionSelectors';
import { signOut } from '#/store/signOut';

/** Signs the member out, and closes what they have open on any tab: it is not for whoever uses the phone next. */
export const signOutAndResetTabs = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  await dispatch(signOut());
  if (!checkIsSignedIn(getState())) await showMainRoot(TabIndex.PROFILE);
};
