let sessionId: string | undefined;

/**
 * Returns the ID of the device fingerprint that the card fraud check uses. It is valid for one run
 * of the app. Requests leave it out until it is known.
 */
export const getFingerprintSessionId = (): string | undefined => sessionId;

export const setFingerprintSessionId = (id: string | undefined): void => {
  sessionId = id;
};
