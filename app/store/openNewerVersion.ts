import { openNewerPage } from '#/platform/offline-page';
import { flushPendingEdits } from '#/platform/pending-edits';
import { writeStore } from '#/store/persistence/writeStore';

const keepWork = async (): Promise<void> => {
  flushPendingEdits();
  await writeStore();
};

/**
 * To be called when code does not load: where a newer version of the app has come out, its server no longer has
 * that of this one. Opens the newer one then, with all that was typed, and answers whether it does.
 */
export const openNewerVersion = (): Promise<boolean> => openNewerPage(keepWork).catch(() => false);
