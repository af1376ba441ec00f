import * as Brightness from 'expo-brightness';
import { Platform } from 'react-native';

import { maximizeBrightness } from '.';

jest.mock('expo-brightness');
const settle = () => new Promise(process.nextTick);

test('lights an Android that cannot tell how bright it is', async () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  jest.mocked(Brightness.getBrightnessAsync).mockRejectedValue(new Error('Setting not found'));
  const dim = maximizeBrightness();
  await settle();
  expect(Brightness.setBrightnessAsync).toHaveBeenCalledWith(1);
  dim();
  await settle();
  expect(Brightness.restoreSystemBrightnessAsync).toHaveBeenCalledTimes(1);
});
