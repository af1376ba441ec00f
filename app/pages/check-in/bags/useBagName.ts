import { getOrdinal } from '#/components/extras/getOrdinal';
import { useTexts } from '#/components/text';
import { useConfig } from '#/store/storeHooks';

import type { Bag } from './chosenBags';
import { isSpecialBag } from './weights';

/** Names a bag of a traveller by its number, those of the fare first: "2nd bag (25 kg)". */
export const useBagName = () => {
  const t = useTexts();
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
