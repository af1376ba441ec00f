import { useSyncExternalStore } from 'react';
import { AppState } from 'react-native';

import { toDate } from '#/config/dates';

const onReturn = (look: () => void) => {
  const subscription = AppState.addEventListener('change', look);
  return () => subscription.remove();
};

const getToday = (): string => toDate().format('YYYY-MM-DD');

/** The day, "YYYY-MM-DD". An app that has slept over midnight wakes up with the new one. */
export const useToday = (): string => useSyncExternalStore(onReturn, getToday);
