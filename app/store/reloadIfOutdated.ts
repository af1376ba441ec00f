import { reloadIfUpdated } from '#/platform/offline-page';
import { flushPendingEdits } from '#/platform/pending-edits';
import { flushPersistedState } from '#/store/persistence/storeWriter';

const saveUserInput = async (): Promise<void> => {
  flushPendingEdits();
  await flushPersistedState();
};

/**
 * Call this when a code bundle fails to load: the server may have deleted it after a release. If
 * there is a newer version of the app, saves what the user has entered, reloads the page and
 * resolves with true.
 */
export const reloadIfOutdated = (): Promise<boolean> =>
  reloadIfUpdated(saveUserInput).catch(() => false);
