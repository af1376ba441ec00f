import { useTranslations } from '#/components/text';
import { useConfig } from '#/store/storeHooks';

import { getOrdinal } from '#/components/extras/getOrdinal';

export const useBagTitle = () => {
  const t = useTranslations();
  const { language } = useConfig();
  return (number: number): string =>
    t('NATIVE_BOOKING_CART_BAGGAGE_TITLE', {
      value: `${number}${getOrdinal(number, language)}`,
    }).toLocaleLowerCase();
};
