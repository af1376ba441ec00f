import { screen } from '@testing-library/react-native';

import { renderPage } from '#/components/page/pageTestUtils';
import { ScreenNames } from '#/config/ScreenNames';
import { Navigation } from '#/platform/navigation';
import { makeState } from '#/reducers/stateFixtures';

import { ProfileHeaderContent } from '../my-profile/ProfileHeaderContent';
import SavedTravelers from '../saved-travelers/SavedTravelers';
import Profile from './Profile';

jest.mock('#/components/page/usePreloadScreens');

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

test('a member whose number is unknown sees only their tier', async () => {
  const { userProfile } = member.profile.profileData;
  const header = await renderPage(ProfileHeaderContent, { member: userProfile! }, member);
  expect(screen.queryByText(/undefined/)).toBeNull();
  header.unmount();
  await renderPage(SavedTravelers, {}, member);
  expect(screen.getByText(/Norvane Rewards/)).toHaveTextContent('Norvane Rewards');
});
