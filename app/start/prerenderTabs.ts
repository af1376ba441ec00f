import { waitForIdle } from '#/platform/idle';
import { Navigation } from '#/platform/navigation';
import type { RootState } from '#/store/asyncActions';
import { checkIsSignedIn } from '#/store/sessionSelectors';

import { ScreenNames } from '#/config/ScreenNames';
import { BottomTabIds } from '#/config/tabs';

/**
 * The profile tab begins with a screen that only checks whether a member is signed in. Replaces it,
 * so that the tab opens at once.
 */
const showMemberProfile = async (): Promise<void> => {
  if (Navigation.getRootScreenName(BottomTabIds.PROFILE) !== ScreenNames.PROFILE) return;
  const component = { name: ScreenNames.MY_PROFILE, options: { animated: false } };
  await Navigation.setStackRoot(BottomTabIds.PROFILE, { component });
};

export const prerenderTabs = async (state: RootState): Promise<void> => {
  if (checkIsSignedIn(state)) await showMemberProfile();
  for (const tab of Object.values(BottomTabIds)) {
    await waitForIdle();
    Navigation.prerenderTab(tab);
  }
};
