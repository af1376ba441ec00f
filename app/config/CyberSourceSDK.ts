import { externalServices } from '#/platform/external-services';

import { DeviceUtils } from './DeviceUtils';

/** What can become of a device profile; the position is the value. */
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

/** Android's module numbers these otherwise. */
const FROM_ANDROID: Readonly<Record<number, number>> = {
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
  const value = DeviceUtils.isAndroid ? (FROM_ANDROID[code] ?? code) : code;
  const name = STATUS_NAMES[value];
  return name && { name, value };
};

/** Takes the fingerprint of the device, by which payments are checked for fraud. */
export const CyberSourceSDK = {
  configure: (organisationId: string, serverAddress: string): Promise<void> =>
    externalServices.fingerprinting.configure(organisationId, serverAddress),

  /** The session is good when the status value is 1. */
  async profileRequest(
    sessionText: string,
  ): Promise<{ sessionId: string; status: ProfileStatus | undefined }> {
    const { sessionId, status } = await externalServices.fingerprinting.profileRequest(sessionText);
    return { sessionId, status: toStatus(status) };
  },
};
