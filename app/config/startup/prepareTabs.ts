import { Navigation } from '#/platform/navigation';
import type { RootState } from '#/store/asyncActions';
import { checkIsSignedIn } from '#/store/sessionSelectors';

import { ScreenNames } from '../ScreenNames';
import { BottomTabIds } from '../tabs';

/** Spares a member's press on the profile tab the screen that finds out whose page to show. */
const openMembersPage = async (): Promise<void> => {
  if (Navigation.getRootName(BottomTabIds.PROFILE) !== ScreenNames.PROFILE) return;
  const component = { name: ScreenNames.MY_PROFILE, options: { animated: false } };
  await Navigation.setStackRoot(BottomTabIds.PROFILE, { component });
};

/** Gets ready what the next presses on tabs will show. */
export const prepareTabs = async (state: RootState): Promise<void> => {
  if (checkIsSignedIn(state)) await openMembersPage();
};
