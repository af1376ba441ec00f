import type {
  BoardingPassCollectionRecord,
  BoardingPassCollectionUIModel,
} from '#/models/trips/BoardingPassCollectionUIModel';

import { ActionTypes } from './asyncActionTypes';
import { type ActionWith, createReducer } from './createReducer';
import { RT_ALL } from './tripsCollection';

export type BoardingPassesState = BoardingPassCollectionUIModel[];

/** Adds the documents, which the device stores apart from the passes. */
export const ADD_PASS_DOCUMENTS = 'ADD_PASS_DOCUMENTS';

export interface LegDocuments {
  pnr?: string;
  legCode: string;
  documents: BoardingPassCollectionRecord;
}

export default createReducer<BoardingPassesState>()([], {
  [ActionTypes.RETRIEVE_BOARDING_PASSES.SUCCESS]: (
    state,
    { result }: ActionWith<{ result: BoardingPassCollectionUIModel }>,
  ) => {
    // A response without passes must not remove stored ones, which may be needed at the gate.
    if (result.items.length === 0) return state;
    const index = state.findIndex(
      ({ pnr, legCode }) => pnr === result.pnr && legCode === result.legCode,
    );
    return index < 0
      ? [...state, result]
      : state.map((stored, i) => (i === index ? result : stored));
  },
  [ADD_PASS_DOCUMENTS]: (state, { payload }: ActionWith<{ payload: readonly LegDocuments[] }>) =>
    state.map((passes) => {
      const found = payload.find(
        ({ pnr, legCode }) => pnr === passes.pnr && legCode === passes.legCode,
      );
      return found ? passes.withDocuments(found.documents) : passes;
    }),
  [RT_ALL]: () => [],
});
