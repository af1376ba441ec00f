import { useTranslations } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';

import type { SeatPrice } from './seatRules';

/**
 * Returns a function that formats the price of a section: "Up to $340 MXN". A price of 0 means that
 * the section is free for this traveler. Without a price it returns undefined.
 */
export const useSectionPriceFormatter = () => {
  const t = useTranslations();
  return (price?: SeatPrice | null): string | undefined => {
    if (!price) return undefined;
    const { total, currencyCode } = price;
    return total
      ? `${t('NATIVE_SEAT_SELECTION_TO')} ${MessageFormat.formatPrice(total, currencyCode)}`
      : t('NATIVE_SEAT_SELECTION_FREE_SEAT');
  };
};
