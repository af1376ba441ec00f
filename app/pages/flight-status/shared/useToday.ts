import { useSyncExternalStore } from 'react';

import { toDate } from '#/config/dates';
import { onMinute } from '#/platform/clock';

const getToday = (): string => toDate().format('YYYY-MM-DD');

/** The day, "YYYY-MM-DD". The next one begins at midnight, and for an app that has slept as it wakes up. */
export const useToday = (): string => useSyncExternalStore(onMinute, getToday);
