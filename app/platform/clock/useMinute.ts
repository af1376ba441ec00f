import { useSyncExternalStore } from 'react';

import { getMinute, onMinute } from '.';

/** Renders the component again at the start of every minute, for texts such as "in 5 minutes". */
export const useMinute = (): number => useSyncExternalStore(onMinute, getMinute, getMinute);
