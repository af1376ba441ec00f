let sessionId: string | undefined;

/**
 * The session under which the device was fingerprinted against card fraud. It holds for one run of
 * the app; requests leave it out until it is known.
 */
export const getFingerprintSessionId = (): string | undefined => sessionId;

export const setFingerprintSessionId = (id: string | undefined): void => {
  sessionId = id;
};
