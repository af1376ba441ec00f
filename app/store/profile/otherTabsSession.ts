import { CAN_HAVE_OTHER_TABS, broadcastToTabs } from '#/platform/other-tabs';
import { purgeSessionData } from '#/store/persistence/storeWriter';

/**
 * Returns the session that is stored on the device, because another browser tab may have signed in
 * or out. Phones have no other tabs.
 */
export const loadStoredSession = async (): Promise<{ member?: string; userToken?: string }> => {
  if (!CAN_HAVE_OTHER_TABS) return {};
  try {
    const { loadStoredSlice } = await import('#/store/persistence/readStoredState');
    const { userProfile, userToken } = (await loadStoredSlice('profile')).profileData;
    return { member: userProfile?.ffNumber?.toString(), userToken };
  } catch {
    return {};
  }
};

/**
 * Called when another member signs in here: deletes the previous member's stored data, and ends
 * their session in all other tabs.
 */
export const endSessionInOtherTabs = async (): Promise<void> => {
  await purgeSessionData('signedOut');
  broadcastToTabs('session-over');
};
