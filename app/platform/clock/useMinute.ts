import { useSyncExternalStore } from 'react';

import { getMinute, onMinute } from '.';

/**
 * Draws the component again whenever a minute begins, for texts such as "in 5 minutes". The answer changes
 * with the minute and is there for the dependencies of a memo.
 */
export const useMinute = (): number => useSyncExternalStore(onMinute, getMinute, getMinute);
