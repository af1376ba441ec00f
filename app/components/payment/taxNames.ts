import type { TranslationKey } from '#/config/texts/translationKeys';

const AIRPORT_FEE = 'NATIVE_TUA_DESCRIPTION_MODAL_TITLE';
const OTHER = 'NATIVE_CHECKOUT_TAXES_OTHER';

export const TAX_NAMES: Readonly<Record<string, TranslationKey | undefined>> = {
  IVA: 'NATIVE_BOOKING_CART_TAXES_TITLE_IVA',
  TUA: AIRPORT_FEE,
  X1: AIRPORT_FEE,
  X2: AIRPORT_FEE,
  XT: OTHER,
  // The fares of held trips use this name.
  'Otros Impuestos': OTHER,
  Sobrecuotas: OTHER,
};
