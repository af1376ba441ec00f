import { whenIdle } from '#/platform/idle';
import type { BoardingPassAnswer } from '#/models/trips/BoardingPassCollectionUIModel';
import { ADD_PASS_DOCUMENTS, type LegDocuments } from '#/reducers/boardingPasses';
import type { AppStore } from '#/store/asyncActions';

import { getDocumentsName } from './boardingPasses';
import { readLaterPart } from './readStoredState';

/**
 * Brings the codes, pictures and PDF texts of the restored passes once the first screen stands. They
 * are read one leg after the other, so that no touch waits for all of them.
 */
export async function restorePassDocuments({ dispatch, getState }: AppStore): Promise<void> {
  const restored = getState().boardingPasses.filter((passes) => passes.areDocumentsApart);
  if (restored.length === 0) return;
  await whenIdle();
  const payload: LegDocuments[] = [];
  for (const passes of restored) {
    const documents = await readLaterPart<BoardingPassAnswer>(
      'boardingPasses',
      getDocumentsName(passes),
    );
    if (documents) payload.push({ pnr: passes.pnr, legCode: passes.legCode, documents });
  }
  dispatch({ type: ADD_PASS_DOCUMENTS, payload });
}
