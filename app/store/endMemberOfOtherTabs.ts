import { tellOtherTabs } from '#/platform/other-tabs';

import { OF_A_PERSON, writeAnew } from './persistence/writeStore';

/** The number of the member whom the device holds by now: another tab of the browser may have signed them in. */
export const readKeptMember = async (): Promise<string | undefined> => {
  try {
    const { readAgain } = await import('./persistence/readStoredState');
    const { profileData } = await readAgain('profile');
    return profileData.userProfile?.ffNumber?.toString();
  } catch {
    return undefined;
  }
};

/** Somebody else has signed in here: nothing of the other tabs' member stays beside them, and no tab goes on as theirs. */
export const endMemberOfOtherTabs = async (): Promise<void> => {
  await writeAnew(OF_A_PERSON);
  tellOtherTabs('next-member');
};
