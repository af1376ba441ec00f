import type { Reducer } from 'redux';

import { recordNonFatalError } from '#/config/recordNonFatalError';
import { restoreClock } from '#/platform/clock';
import { whenIdle } from '#/platform/idle';
import { secrets } from '#/platform/secrets';
import { storage } from '#/platform/storage';
import type { RootState } from '#/reducers/rootReducer';
import type { AppStore } from '#/store/asyncActions';

import { keptReducer } from './keptReducer';
import { keepNothing, purgeStoredSlices, startPersisting } from './persistor';
import { readStoredState } from './readStoredState';
import { restorePassDocuments } from './restorePassDocuments';

// The code of all that a device can keep, models included. A new phone loads it behind its first screen.

interface Restored {
  reducer: Reducer<RootState>;
  state: Partial<RootState>;
  /** What could not be read is not written over either: it may be there again at the next start. */
  isWritable: boolean;
}

/** Reads what the device has kept. With `reset` it is removed instead. */
export async function restoreState(reset: boolean): Promise<Restored> {
  const reducer = keptReducer;
  try {
    if (!reset) {
      const [state] = await Promise.all([readStoredState(), restoreClock()]);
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
export function keepState(store: AppStore, isWritable: boolean): void {
  void restorePassDocuments(store);
  if (!isWritable) {
    keepNothing();
    return;
  }
  startPersisting(store);
  void whenIdle()
    .then(storage.removeLeftovers)
    .catch((error: unknown) => recordNonFatalError('Half written files stay', error));
}

/** Gives a new phone's store the slices that it lacks, and keeps what has changed since its `beginning`. */
export function addSlices(store: AppStore, beginning: RootState): void {
  secrets.removeFormer().catch((error: unknown) => console.warn('Old secrets stay', error));
  store.replaceReducer(keptReducer);
  startPersisting(store, { ...store.getState(), ...beginning });
}
