import { useEffect, useRef } from 'react';

import { AppConfig, VariableNames } from '#/config/appConfig';
import { CyberSourceSDK } from '#/config/CyberSourceSDK';
import { setFingerprintSessionId } from '#/models/cart/fingerprintSession';

/** The status of a profile that can be used. */
const STATUS_OK = 1;

const getRandomCharacter = (): string => Math.floor(Math.random() * 36).toString(36);

/**
 * Takes the device's fingerprint, by which the airline later knows a payment as a fraud. Whoever is faster than
 * it books without one.
 */
export const useFingerprint = (isWanted: boolean): (() => string | null) => {
  const sessionId = useRef<string>(null);
  useEffect(() => {
    if (!isWanted) return;
    const merchant = AppConfig.getVariable(VariableNames.CYBERSOURCE_MERCHANT_ID_URL);
    const session = Array.from({ length: 11 }, getRandomCharacter).join('');
    CyberSourceSDK.profileRequest(`${merchant} ${session}`).then(
      (profile) => {
        if (profile.status?.value !== STATUS_OK) return;
        sessionId.current = profile.sessionId;
        // What is paid for a trip later in this run goes with it, too.
        setFingerprintSessionId(profile.sessionId);
      },
      () => undefined,
    );
  }, [isWanted]);
  return () => sessionId.current;
};
