import type { TranslationKey } from '#/config/texts/translationKeys';

import type { CoverCode, Protection } from '#/models/rules/covers';

export const COVER_TITLES: Record<CoverCode, TranslationKey> = {
  QVS: 'NATIVE_PI_BASIC_INSURANCE',
  SXC: 'NATIVE_PI_CANCELATION_INSURANCE',
  SXP: 'NATIVE_PI_CANCELATION_INSURANCE_PLUS',
  SDE: 'NATIVE_PI_BAGGAGE_INSURANCE',
  SEP: 'NATIVE_PI_BAGGAGE_INSURANCE_PLUS',
};

export const PROTECTION_TITLES: Record<Protection, TranslationKey> = {
  none: 'NATIVE_PI_PROTEC_TYPE0',
  basic: 'NATIVE_PI_PROTEC_TYPE1',
  extended: 'NATIVE_PI_PROTEC_TYPE2',
  full: 'NATIVE_PI_PROTECT_TYPE3',
  'without-basic': 'NATIVE_PI_PROTECT_TYPE4',
};
