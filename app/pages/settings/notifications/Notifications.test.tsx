/*
 * Tests the notifications page with the push service, the token lookup and the message display
 * replaced by mocks. Each test chooses a token through `renderNotifications` and, where needed,
 * the permission through `isPushEnabled`, then works the switch and checks both its position and
 * the calls made.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { AppState } from 'react-native';

import { renderPage } from '#/components/page/pageTestUtils';
import { showMessage } from '#/config/showMessage';
import { externalServices } from '#/platform/external-services';
import { getEngagementPlatformsIds } from '#/services/pushRegistration';

import Notifications from './Notifications';

jest.mock('#/services/pushRegistration');
jest.mock('#/config/showMessage');

const isPushEnabled = jest.spyOn(externalServices.marketing, 'isPushEnabled');
const enablePush = jest.spyOn(externalServices.marketing, 'enablePush').mockResolvedValue();
const disablePush = jest.spyOn(externalServices.marketing, 'disablePush').mockReturnValue();
const onChange = jest.spyOn(AppState, 'addEventListener');
/**
 * Filled anew by `renderNotifications`, so a test must render before it reads the actions.
 */
let sent: Awaited<ReturnType<typeof renderPage>>['sent'];

const renderNotifications = async (token: string) => {
  jest.mocked(getEngagementPlatformsIds).mockResolvedValue({ marketingCloudDeviceToken: token });
  ({ sent } = await renderPage(Notifications));
};
const isOn = () => screen.getByRole('switch').props.value;
const pressSwitch = (value: boolean) => fireEvent(screen.getByRole('switch'), 'valueChange', value);

// Clearing removes the recorded calls but keeps the mocked results. The permission therefore has
// to be set back to true here, or the false of one test would carry over to the next.
beforeEach(() => {
  jest.clearAllMocks();
  isPushEnabled.mockResolvedValue(true);
});

test('turns the notifications off, and on again when the system settings allow them', async () => {
  await renderNotifications('token');
  expect(isOn()).toBe(true);
  pressSwitch(false);
  expect(disablePush).toHaveBeenCalledTimes(1);
  expect(sent).toContainEqual({ type: 'NOTIFICATIONS_UPDATE', payload: { key1: false } });

  // Calls the listener registered last as the system would when the app returns to the foreground.
  // No press follows: the switch must come on again from the permission alone.
  onChange.mock.lastCall![1]('active');
  await waitFor(() => expect(isOn()).toBe(true));
});

test('turns off again and explains why if the device rejects the notifications', async () => {
  isPushEnabled.mockResolvedValue(false);
  await renderNotifications('token');
  pressSwitch(true);
  // The switch shows on right after the press and falls back when the device's answer arrives, so
  // the test waits for the message before it reads the position.
  await waitFor(() => expect(showMessage).toHaveBeenCalledTimes(1));
  expect(isOn()).toBe(false);
});

test('stays off on a device that cannot receive notifications', async () => {
  await renderNotifications('');
  expect(isOn()).toBe(false);
  pressSwitch(true);
  expect(isOn()).toBe(false);
  expect(enablePush).not.toHaveBeenCalled();
  expect(sent).toContainEqual({ type: 'NOTIFICATIONS_UPDATE', payload: { key1: false } });
});
