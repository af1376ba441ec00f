import type { Reducer } from 'redux';

import { recordNonFatalError } from '#/config/recordNonFatalError';
import { restoreClockOffset } from '#/platform/clock';
import { waitForIdle } from '#/platform/idle';
import { secrets } from '#/platform/secrets';
import { storage } from '#/platform/storage';
import type { RootState } from '#/reducers/rootReducer';
import type { AppStore } from '#/store/asyncActions';

import { reducerWithCleanup } from './reducerWithCleanup';
import { disablePersistence, purgeStoredSlices, persistStore } from './persistor';
import { readStoredState } from './readStoredState';
import { restorePassDocuments } from './restorePassDocuments';

// The code for stored data, all models included. A fresh install loads it after the first screen.

interface RestoredState {
  reducer: Reducer<RootState>;
  state: Partial<RootState>;
  /**
   * False if the stored data could not be read. It is not overwritten then, because the next start
   * may be able to read it.
   */
  isWritable: boolean;
}

export async function restoreState(reset: boolean): Promise<RestoredState> {
  const reducer = reducerWithCleanup;
  try {
    if (!reset) {
      const [state] = await Promise.all([readStoredState(), restoreClockOffset()]);
      return { reducer, state, isWritable: true };
    }
    await purgeStoredSlices();
    return { reducer, state: {}, isWritable: true };
  } catch (error) {
    console.warn('getStoredState error', error);
    return { reducer, state: {}, isWritable: reset };
  }
}

export function startPersistence(store: AppStore, isWritable: boolean): void {
  void restorePassDocuments(store);
  if (!isWritable) {
    disablePersistence();
    return;
  }
  persistStore(store);
  void waitForIdle()
    .then(storage.removeOrphanedFiles)
    .catch((error: unknown) => recordNonFatalError('Half written files stay', error));
}

export function addMissingSlices(store: AppStore, initialState: RootState): void {
  secrets
    .removePreviousInstall()
    .catch((error: unknown) => console.warn('Old secrets stay', error));
  store.replaceReducer(reducerWithCleanup);
  persistStore(store, { ...store.getState(), ...initialState });
}
