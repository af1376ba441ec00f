import { CAN_HAVE_OTHER_TABS, broadcastToTabs } from '#/platform/other-tabs';

import { purgeSessionData } from './persistence/storeWriter';

/** Who is signed in by what the device holds by now: another tab of the browser may have done that. Phones have none. */
export const loadStoredSession = async (): Promise<{ member?: string; userToken?: string }> => {
  if (!CAN_HAVE_OTHER_TABS) return {};
  try {
    const { loadStoredSlice } = await import('./persistence/readStoredState');
    const { userProfile, userToken } = (await loadStoredSlice('profile')).profileData;
    return { member: userProfile?.ffNumber?.toString(), userToken };
  } catch {
    return {};
  }
};

/** Somebody else has signed in here: nothing of the other tabs' member stays beside them, and no tab goes on as theirs. */
export const endSessionInOtherTabs = async (): Promise<void> => {
  await purgeSessionData('asked');
  broadcastToTabs('session-over');
};
