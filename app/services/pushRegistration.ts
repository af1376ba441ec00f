import { DeviceUtils } from '#/config/DeviceUtils';
import { recordNonFatalError } from '#/config/recordNonFatalError';
import { device } from '#/platform/device';
import { externalServices } from '#/platform/external-services';
import { withTimeout } from '#/platform/withTimeout';

import { clientSettings } from './clientSettings';

const TOKEN_TIMEOUT_MS = 2000;

export interface NotificationDevice {
  osName: string;
  type: 'MOBILE';
  lang: string;
  store: string;
  status: 'ACTIVE' | 'NOT_ACTIVE';
  deviceToken: string;
  deviceId: string;
  applicationLanguage: string;
}

interface PushIds {
  marketingCloudDeviceToken: string;
  /** True if the push service failed or was slow. The device may have a token all the same. */
  hasFailed?: boolean;
}

/**
 * Returns an empty token if there is none or if the push service is slow, so that callers never
 * fail.
 */
export async function getEngagementPlatformsIds(): Promise<PushIds> {
  if (device.isEmulator && DeviceUtils.isIOS) {
    return { marketingCloudDeviceToken: clientSettings.simulatorDeviceToken };
  }
  let hasFailed = false;
  try {
    const marketingCloudDeviceToken = await withTimeout(
      externalServices.marketing.getSystemToken(),
      TOKEN_TIMEOUT_MS,
    );
    if (marketingCloudDeviceToken) return { marketingCloudDeviceToken };
    recordNonFatalError('null marketingCloudDeviceToken');
  } catch (error) {
    hasFailed = true;
    recordNonFatalError('Error getting marketingCloudDeviceToken', error);
  }
  externalServices.marketing.logSdkState();
  return { marketingCloudDeviceToken: '', hasFailed };
}

export async function getDeviceDataForNotification(
  store: string,
  applicationLanguage: string,
): Promise<NotificationDevice> {
  const { marketingCloudDeviceToken } = await getEngagementPlatformsIds();
  return {
    osName: device.osName,
    type: 'MOBILE',
    lang: DeviceUtils.getDeviceLocale().split('-')[0]!,
    store,
    status: 'ACTIVE',
    deviceToken: marketingCloudDeviceToken,
    deviceId: await device.getUniqueId(),
    applicationLanguage,
  };
}
