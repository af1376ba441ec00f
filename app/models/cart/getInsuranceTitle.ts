import type { TranslationKey } from '#/config/texts/translationKeys';

import { ancillaryTypes } from './ancillaryTypes';

/** The basic insurance keeps its own name, because it covers less than the travel insurance. */
export const getInsuranceTitle = (types: readonly (string | null | undefined)[]): TranslationKey =>
  types.every((type) => type === ancillaryTypes.QVS)
    ? 'NATIVE_PI_BASIC_INSURANCE'
    : 'NATIVE_BOOKING_TRAVELER_INSURANCE_TITLE';
