import * as Brightness from 'expo-brightness';
import { Platform } from 'react-native';

import { maximizeBrightness } from '.';

jest.mock('expo-brightness');
const settle = () => new Promise(process.nextTick);

test('makes the screen brighter on an Android phone that cannot report its brightness', async () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  jest.mocked(Brightness.getBrightnessAsync).mockRejectedValue(new Error('Setting not found'));
  const restore = maximizeBrightness();
  await settle();
  expect(Brightness.setBrightnessAsync).toHaveBeenCalledWith(1);
  restore();
  await settle();
  expect(Brightness.restoreSystemBrightnessAsync).toHaveBeenCalledTimes(1);
});
