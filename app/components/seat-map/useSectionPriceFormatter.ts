import { useTranslations } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';

import type { SeatPrice } from './seatRules';

/**
 * Writes what a part of the cabin costs beside its name: "Up to $340 MXN". A price of 0 is a gift to this
 * traveller; without a price there is nothing to say.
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
