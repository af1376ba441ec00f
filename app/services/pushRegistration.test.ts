import { device } from '#/platform/device';
import { externalServices } from '#/platform/external-services';

import { getEngagementPlatformsIds } from './pushRegistration';

test('returns an empty token if the push service does not respond', async () => {
  jest.useFakeTimers();
  jest.replaceProperty(device, 'isEmulator', false);
  jest.spyOn(console, 'warn').mockReturnValue();
  jest.spyOn(externalServices.marketing, 'getSystemToken').mockReturnValue(new Promise(() => {}));
  const ids = getEngagementPlatformsIds();
  await jest.runAllTimersAsync();
  await expect(ids).resolves.toEqual({ marketingCloudDeviceToken: '', hasFailed: true });
});
