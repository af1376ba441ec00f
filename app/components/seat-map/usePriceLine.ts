import { useTexts } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';

import type { SeatPrice } from './seatRules';

/** Writes what a part of the cabin costs beside its name: "Up to $340 MXN". Nothing where it costs nothing. */
export const usePriceLine = () => {
  const t = useTexts();
  return (price?: SeatPrice | null): string | undefined =>
    price?.total
      ? `${t('NATIVE_SEAT_SELECTION_TO')} ${MessageFormat.formatCurrency(price.total)} ${price.currencyCode ?? ''}`
      : undefined;
};
