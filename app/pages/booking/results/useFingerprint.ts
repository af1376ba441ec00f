import { useEffect } from 'react';

import { AppConfig, VariableNames } from '#/config/appConfig';
import { CyberSourceSDK } from '#/config/CyberSourceSDK';
import { setFingerprintSessionId } from '#/models/cart/fingerprintSession';

const STATUS_OK = 1;

const getRandomCharacter = (): string => Math.floor(Math.random() * 36).toString(36);

/** Takes the device's fingerprint, by which the airline recognizes fraudulent payments. */
export const useFingerprint = (isEnabled: boolean): void => {
  useEffect(() => {
    if (!isEnabled) return;
    const merchant = AppConfig.getVariable(VariableNames.CYBERSOURCE_MERCHANT_ID_URL);
    const session = Array.from({ length: 11 }, getRandomCharacter).join('');
    CyberSourceSDK.profileRequest(`${merchant} ${session}`).then(
      (profile) => {
        if (profile.status?.value === STATUS_OK) setFingerprintSessionId(profile.sessionId);
      },
      () => undefined,
    );
  }, [isEnabled]);
};
