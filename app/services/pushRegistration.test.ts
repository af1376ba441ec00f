import { device } from '#/platform/device';
import { externalServices } from '#/platform/external-services';

import { getEngagementPlatformsIds } from './pushRegistration';

test('a silent push service holds nobody up', async () => {
  jest.useFakeTimers();
  jest.replaceProperty(device, 'isEmulator', false);
  jest.spyOn(console, 'warn').mockReturnValue();
  jest.spyOn(externalServices.marketing, 'getSystemToken').mockReturnValue(new Promise(() => {}));
  const ids = getEngagementPlatformsIds();
  await jest.runAllTimersAsync();
  await expect(ids).resolves.toEqual({ marketingCloudDeviceToken: '' });
});
