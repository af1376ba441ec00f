import { waitForIdle } from '#/platform/idle';
import { Navigation } from '#/platform/navigation';
import type { RootState } from '#/store/asyncActions';
import { checkIsSignedIn } from '#/store/sessionSelectors';

import { ScreenNames } from '#/config/ScreenNames';
import { BottomTabIds } from '#/config/tabs';

/** Spares a member's press on the profile tab the screen that finds out whose page to show. */
const showMemberProfile = async (): Promise<void> => {
  if (Navigation.getRootScreenName(BottomTabIds.PROFILE) !== ScreenNames.PROFILE) return;
  const component = { name: ScreenNames.MY_PROFILE, options: { animated: false } };
  await Navigation.setStackRoot(BottomTabIds.PROFILE, { component });
};

/** Draws the tabs that have most on them while nobody waits, so that a press has only to show them. */
export const prerenderTabs = async (state: RootState): Promise<void> => {
  if (checkIsSignedIn(state)) await showMemberProfile();
  for (const tab of Object.values(BottomTabIds)) {
    await waitForIdle();
    Navigation.prerenderTab(tab);
  }
};
