import { renderPage } from '#/components/page/pageTestUtils';
import { ScreenNames } from '#/config/ScreenNames';
import { Navigation } from '#/platform/navigation';
import { makeState } from '#/reducers/stateFixtures';

import Profile from './Profile';

const guest = makeState();
const member = makeState({ member: {} });
const signingOut = { ...member, profile: { ...member.profile, isSigningOut: true } };

test.each([
  ['a guest', guest, ScreenNames.MY_PROFILE_LOGIN],
  ['a member', member, ScreenNames.MY_PROFILE],
  ['a member who is still signing out', signingOut, ScreenNames.MY_PROFILE],
])('the profile tab of %s opens the right screen', async (_who, state, name) => {
  const setStackRoot = jest.spyOn(Navigation, 'setStackRoot').mockResolvedValue();
  await renderPage(Profile, {}, state);
  expect(setStackRoot).toHaveBeenLastCalledWith(
    'page',
    expect.objectContaining({ component: expect.objectContaining({ name }) }),
  );
});
