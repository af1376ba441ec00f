import { useSyncExternalStore } from 'react';

import { getMinute, onMinute } from '.';

export const useMinute = (): number => useSyncExternalStore(onMinute, getMinute, getMinute);
