import { useSyncExternalStore } from 'react';

import { toDate } from '#/config/dates';
import { onMinute } from '#/platform/clock';

const getToday = (): string => toDate().format('YYYY-MM-DD');

/**
 * Returns the current day as YYYY-MM-DD. It changes at midnight, or when the app becomes active on
 * a later day.
 */
export const useToday = (): string => useSyncExternalStore(onMinute, getToday);
