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

// The code of all that a device can keep, models included. A new phone loads it behind its first screen.

interface RestoredState {
  reducer: Reducer<RootState>;
  state: Partial<RootState>;
  /** What could not be read is not written over either: it may be there again at the next start. */
  isWritable: boolean;
}

/** Reads what the device has kept. With `reset` it is removed instead. */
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

/** Keeps what changes from now on, and brings what `restoreState` has left for later. */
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

/** Gives a new phone's store the slices that it lacks, and keeps what has changed since its `beginning`. */
export function addMissingSlices(store: AppStore, beginning: RootState): void {
  secrets
    .removePreviousInstall()
    .catch((error: unknown) => console.warn('Old secrets stay', error));
  store.replaceReducer(reducerWithCleanup);
  persistStore(store, { ...store.getState(), ...beginning });
}
