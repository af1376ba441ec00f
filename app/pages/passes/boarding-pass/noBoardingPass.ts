import type { TranslationKey } from '#/config/texts/translationKeys';

/** Codes with which the server rejects a request for passes. Retrying does not help. */
export const NoBoardingPassCodes = { DEPARTED: 22330301, CANCELLED: 22330302, CLOSED: 22330304 };

const texts: Readonly<Record<string, TranslationKey | undefined>> = {
  [NoBoardingPassCodes.DEPARTED]: 'NATIVE_NO_BOARDING_PASS_DEPARTED_MESSAGE',
  [NoBoardingPassCodes.CANCELLED]: 'NATIVE_NO_BOARDING_PASS_CANCELLED_MESSAGE',
  [NoBoardingPassCodes.CLOSED]: 'NATIVE_NO_BOARDING_PASS_CLOSED_MESSAGE',
};

export const getNoBoardingPassText = (code: number | string | null): TranslationKey | undefined =>
  texts[String(code)];
