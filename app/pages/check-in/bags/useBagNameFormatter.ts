import { getOrdinal } from '#/components/extras/getOrdinal';
import { useTranslations } from '#/components/text';
import { useConfig } from '#/store/storeHooks';

import type { Bag } from './bagSelection';
import { isSpecialBag } from './formatBagWeight';

/** Names a bag of a traveller by its number, those of the fare first: "2nd bag (25 kg)". */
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
