import { device } from '#/platform/device';
import { outside } from '#/platform/outside';

import { getEngagementPlatformsIds } from './pushRegistration';

test('a silent push service holds nobody up', async () => {
  jest.useFakeTimers();
  jest.replaceProperty(device, 'isEmulator', false);
  jest.spyOn(console, 'warn').mockReturnValue();
  jest.spyOn(outside.marketing, 'getSystemToken').mockReturnValue(new Promise(() => {}));
  const ids = getEngagementPlatformsIds();
  await jest.runAllTimersAsync();
  await expect(ids).resolves.toEqual({ marketingCloudDeviceToken: '' });
});
