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
 * Loads the barcodes, images and PDF documents of the restored boarding passes after the first
 * screen is rendered. Loads one leg after another, so that the app stays responsive.
 */
export async function restorePassDocuments({ dispatch, getState }: AppStore): Promise<void> {
  const restored = getState().boardingPasses.filter((passes) => passes.areDocumentsApart);
  if (restored.length === 0) return;
  await waitForIdle();
  const payload: LegDocuments[] = [];
  for (const passes of restored) payload.push(...(await loadDocuments(passes)));
  dispatch({ type: ADD_PASS_DOCUMENTS, payload });
}

export const loadPassDocuments =
  (passes: BoardingPassCollectionUIModel): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch({ type: ADD_PASS_DOCUMENTS, payload: await loadDocuments(passes) });
  };
