import { getOrdinal } from '#/components/extras/getOrdinal';
import { useTranslations } from '#/components/text';
import { useConfig } from '#/store/storeHooks';

import type { Bag } from './bagSelection';
import { isSpecialBag } from './formatBagWeight';

/**
 * Returns a function that names a bag by its number: "2nd bag (25 kg)". Bags that the fare includes
 * come first.
 */
export const useBagNameFormatter = () => {
  const t = useTranslations();
  const { language } = useConfig();
  return (bag: Bag, weight?: string): string => {
    const inBrackets = weight ? `(${weight})` : '';
    if (isSpecialBag(bag)) {
      return `${t('NATIVE_BAGGAGE_ALLOWANCE_SPECIAL_TITLE')} ${inBrackets}`.trim();
    }
    return t('NATIVE_BAGGAGE_ALLOWANCE_ORDINALIZED_BAGS', {
      baggages: `${bag.number}${getOrdinal(bag.number, language)}`,
      weight: inBrackets,
    }).trim();
  };
};
