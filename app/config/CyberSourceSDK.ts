import { externalServices } from '#/platform/external-services';

import { DeviceUtils } from './DeviceUtils';

const STATUS_NAMES = [
  'notyet',
  'ok',
  'connectionerror',
  'hostnotfounderror',
  'networktimeouterror',
  'hostverificationerror',
  'internalerror',
  'interruptederror',
  'partialprofile',
  'invalidorgid',
  'notconfigured',
  'certificatemismatch',
  'invalidparameter',
  'strongauthfailed',
  'strongauthcancelled',
  'strongauthunsupported',
  'strongauthusernotfound',
  'blocked',
  'endnotifiernotfound',
  'inquietperiod',
] as const;

const VALUE_BY_ANDROID_CODE: Readonly<Record<number, number>> = {
  5: 6,
  6: 5,
  8: 10,
  9: 8,
  13: 11,
  14: 13,
  15: 14,
  16: 15,
};

interface ProfileStatus {
  name: (typeof STATUS_NAMES)[number];
  value: number;
}

const toStatus = (code: number): ProfileStatus | undefined => {
  const value = DeviceUtils.isAndroid ? (VALUE_BY_ANDROID_CODE[code] ?? code) : code;
  const name = STATUS_NAMES[value];
  return name && { name, value };
};

export const CyberSourceSDK = {
  configure: (organizationId: string, serverUrl: string): Promise<void> =>
    externalServices.fingerprinting.configure(organizationId, serverUrl),

  /** A status value of 1 means success. */
  async profileRequest(
    sessionText: string,
  ): Promise<{ sessionId: string; status: ProfileStatus | undefined }> {
    const { sessionId, status } = await externalServices.fingerprinting.profileRequest(sessionText);
    return { sessionId, status: toStatus(status) };
  },
};
