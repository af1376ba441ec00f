import { handleFormat, toDate } from '#/config/dates';
import TranslateManager from '#/config/TranslateManager';
import { DAY_NUMBER_MONTH } from '#/models/cart/dateFormats';

import { getStatusLook } from './segmentStatus';

export const describeLastKnown = (
  status: string | undefined,
  knownAt: number | undefined,
  market: { storefront: string; language: string },
): string => {
  const { text } = getStatusLook(status, true);
  if (!text || !knownAt) return '';
  const date = new Date(knownAt);
  const isToday = toDate(date).isSame(toDate(), 'day');
  const day = toDate(date).locale(market.language).format(DAY_NUMBER_MONTH[market.storefront]);
  const time = handleFormat({ date, ...market });
  return TranslateManager.get('NATIVE_FLIGHT_STATUS_LAST_KNOWN', {
    status: TranslateManager.get(text),
    time: isToday ? time : `${day}, ${time}`,
  });
};
