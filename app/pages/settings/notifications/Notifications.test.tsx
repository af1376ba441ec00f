import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { AppState } from 'react-native';

import { outside } from '#/platform/outside';
import { getEngagementPlatformsIds } from '#/services/pushRegistration';

import Notifications from '.';

jest.mock('#/services/pushRegistration');

const isPushEnabled = jest.spyOn(outside.marketing, 'isPushEnabled');
const enablePush = jest.spyOn(outside.marketing, 'enablePush').mockReturnValue();
const disablePush = jest.spyOn(outside.marketing, 'disablePush').mockReturnValue();
const onChange = jest.spyOn(AppState, 'addEventListener');
const dispatch = jest.fn();

const open = async (token: string) => {
  jest.mocked(getEngagementPlatformsIds).mockResolvedValue({ marketingCloudDeviceToken: token });
  render(<Notifications componentId="settings" dispatch={dispatch} />);
  await act(async () => {});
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
  expect(dispatch).toHaveBeenCalledWith({ type: 'NOTIFICATIONS_UPDATE', payload: { key1: false } });

  // Allowed again outside the app.
  onChange.mock.lastCall![1]('active');
  await waitFor(() => expect(isOn()).toBe(true));
});

test('stays off where no notification can arrive', async () => {
  await open('');
  expect(isOn()).toBe(false);
  turn(true);
  expect(isOn()).toBe(false);
  expect(enablePush).not.toHaveBeenCalled();
  expect(dispatch).toHaveBeenCalledWith({ type: 'NOTIFICATIONS_UPDATE', payload: { key1: false } });
});
