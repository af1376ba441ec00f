import { waitForIdle } from '#/platform/idle';
import type {
  BoardingPassCollectionRecord,
  BoardingPassCollectionUIModel,
} from '#/models/trips/BoardingPassCollectionUIModel';
import { ADD_PASS_DOCUMENTS, type LegDocuments } from '#/reducers/boardingPasses';
import type { AppStore, AppThunk } from '#/store/asyncActions';

import { getDocumentsName } from './boardingPasses';
import { loadLazyPart } from './readStoredState';

const loadDocuments = async (passes: BoardingPassCollectionUIModel): Promise<LegDocuments[]> => {
  const documents = await loadLazyPart<BoardingPassCollectionRecord>(
    'boardingPasses',
    getDocumentsName(passes),
  );
  return documents ? [{ pnr: passes.pnr, legCode: passes.legCode, documents }] : [];
};

/**
 * Brings the codes, pictures and PDF texts of the restored passes once the first screen stands. They
 * are read one leg after the other, so that no touch waits for all of them.
 */
export async function restorePassDocuments({ dispatch, getState }: AppStore): Promise<void> {
  const restored = getState().boardingPasses.filter((passes) => passes.areDocumentsApart);
  if (restored.length === 0) return;
  await waitForIdle();
  const payload: LegDocuments[] = [];
  for (const passes of restored) payload.push(...(await loadDocuments(passes)));
  dispatch({ type: ADD_PASS_DOCUMENTS, payload });
}

/** Brings them at once for passes that somebody wants to see, so soon after the start. */
export const loadPassDocuments =
  (passes: BoardingPassCollectionUIModel): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch({ type: ADD_PASS_DOCUMENTS, payload: await loadDocuments(passes) });
  };
