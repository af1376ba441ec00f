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
let sent: Awaited<ReturnType<typeof renderPage>>['sent'];

const open = async (token: string) => {
  jest.mocked(getEngagementPlatformsIds).mockResolvedValue({ marketingCloudDeviceToken: token });
  ({ sent } = await renderPage(Notifications));
};
const isOn = () => screen.getByRole('switch').props.value;
const turn = (value: boolean) => fireEvent(screen.getByRole('switch'), 'valueChange', value);

beforeEach(() => {
  jest.clearAllMocks();
  isPushEnabled.mockResolvedValue(true);
});

test('switches the notifications, and follows the settings of the system', async () => {
  await open('token');
  expect(isOn()).toBe(true);
  turn(false);
  expect(disablePush).toHaveBeenCalledTimes(1);
  expect(sent).toContainEqual({ type: 'NOTIFICATIONS_UPDATE', payload: { key1: false } });

  // Allowed again outside the app.
  onChange.mock.lastCall![1]('active');
  await waitFor(() => expect(isOn()).toBe(true));
});

test('goes back off where the phone refuses them, and says so', async () => {
  isPushEnabled.mockResolvedValue(false);
  await open('token');
  turn(true);
  await waitFor(() => expect(showMessage).toHaveBeenCalledTimes(1));
  expect(isOn()).toBe(false);
});

test('stays off where no notification can arrive', async () => {
  await open('');
  expect(isOn()).toBe(false);
  turn(true);
  expect(isOn()).toBe(false);
  expect(enablePush).not.toHaveBeenCalled();
  expect(sent).toContainEqual({ type: 'NOTIFICATIONS_UPDATE', payload: { key1: false } });
});
