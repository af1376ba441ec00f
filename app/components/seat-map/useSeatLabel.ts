import { useCallback } from 'react';

import { useTranslations } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';
import type { SeatUIModel } from '#/models/cart/seatmaps';

import type { SeatState } from './seatRules';

export const useSeatLabel = (restrictionReason = '') => {
  const t = useTranslations();
  const [window, aisle, middle] = [
    t('TRANSACT_WINDOW_SEAT'),
    t('TRANSACT_AISLE_SEAT'),
    t('TRANSACT_MIDDLE_SEAT'),
  ].map((word) => word.toLowerCase());

  return useCallback(
    ({ code, choice }: SeatUIModel, { look, name, price }: SeatState): string => {
      const aisleOrMiddle = choice?.isAisleSeat ? aisle : middle;
      const cost = price ? MessageFormat.formatPrice(price.total, price.currencyCode) : '';
      const details = name ?? (look === 'restricted' ? restrictionReason : cost);
      return `${code}, ${choice?.isWindowSeat ? window : aisleOrMiddle}${details && `, ${details}`}`;
    },
    [window, aisle, middle, restrictionReason],
  );
};
