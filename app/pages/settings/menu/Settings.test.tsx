/*
 * Renders the settings menu twice, as a guest and as a signed-in member, and looks for the travel
 * details row. For the guest it also presses the row and checks both results of the press: the
 * tracking action that reaches the store and the screen that is pushed.
 */
import { fireEvent, screen } from '@testing-library/react-native';

import { renderPage } from '#/components/page/pageTestUtils';
import { NavigationService } from '#/config/NavigationService';
import { makeState } from '#/reducers/stateFixtures';

import Settings from './Settings';

const push = jest.spyOn(NavigationService, 'push').mockResolvedValue('');
const TRAVEL_DETAILS = 'My travel details';

test('shows travel details only to a guest, because members have them in their profile', async () => {
  const { sent, unmount } = await renderPage(Settings);
  fireEvent.press(screen.getByText(TRAVEL_DETAILS));
  expect(sent).toContainEqual({
    type: 'SETTINGS_ENTER_OPTION',
    payload: 'SETTINGS_PASSENGER_DETAILS',
  });
  expect(push.mock.lastCall![1].screen).toBe('SETTINGS_PASSENGER_DETAILS');
  unmount();

  // A `member` in the state, even an empty object, is what makes this second page a signed-in one.
  await renderPage(Settings, {}, makeState({ member: {} }));
  expect(screen.queryByText(TRAVEL_DETAILS)).toBeNull();
});
