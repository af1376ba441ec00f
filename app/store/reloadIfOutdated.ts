import { reloadIfUpdated } from '#/platform/offline-page';
import { flushPendingEdits } from '#/platform/pending-edits';
import { flushPersistedState } from '#/store/persistence/storeWriter';

const saveWork = async (): Promise<void> => {
  flushPendingEdits();
  await flushPersistedState();
};

/**
 * To be called when code does not load: where a newer version of the app has come out, its server no longer has
 * that of this one. Opens the newer one then, with all that was typed, and answers whether it does.
 */
export const reloadIfOutdated = (): Promise<boolean> =>
  reloadIfUpdated(saveWork).catch(() => false);
