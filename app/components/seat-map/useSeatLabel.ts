import { useCallback } from 'react';

import { useTranslations } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';
import type { SeatUIModel } from '#/models/cart/seatmaps';

import type { SeatState } from './seatRules';

/** What a screen reader says of a seat: "12A, window, $340 MXN". */
export const useSeatLabel = (barredText = '') => {
  const t = useTranslations();
  const [window, aisle, middle] = [
    t('TRANSACT_WINDOW_SEAT'),
    t('TRANSACT_AISLE_SEAT'),
    t('TRANSACT_MIDDLE_SEAT'),
  ].map((word) => word.toLowerCase());

  return useCallback(
    ({ code, choice }: SeatUIModel, { look, name, price }: SeatState): string => {
      const beside = choice?.isAisleSeat ? aisle : middle;
      const cost = price ? MessageFormat.formatPrice(price.total, price.currencyCode) : '';
      const more = name ?? (look === 'barred' ? barredText : cost);
      return `${code}, ${choice?.isWindowSeat ? window : beside}${more && `, ${more}`}`;
    },
    [window, aisle, middle, barredText],
  );
};
