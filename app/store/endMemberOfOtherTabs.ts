import { CAN_HAVE_OTHER_TABS, tellOtherTabs } from '#/platform/other-tabs';

import { writeAnew } from './persistence/writeStore';

/** Who is signed in by what the device holds by now: another tab of the browser may have done that. Phones have none. */
export const readKeptSession = async (): Promise<{ member?: string; userToken?: string }> => {
  if (!CAN_HAVE_OTHER_TABS) return {};
  try {
    const { readAgain } = await import('./persistence/readStoredState');
    const { userProfile, userToken } = (await readAgain('profile')).profileData;
    return { member: userProfile?.ffNumber?.toString(), userToken };
  } catch {
    return {};
  }
};

/** Somebody else has signed in here: nothing of the other tabs' member stays beside them, and no tab goes on as theirs. */
export const endMemberOfOtherTabs = async (): Promise<void> => {
  await writeAnew('asked');
  tellOtherTabs('session-over');
};
