import type {
  BoardingPassCollectionRecord,
  BoardingPassCollectionUIModel,
} from '#/models/trips/BoardingPassCollectionUIModel';

import { ActionTypes } from './asyncActionTypes';
import { type ActionWith, createReducer } from './createReducer';
import { RT_ALL } from './tripsCollection';

/** The boarding passes of every leg that were fetched, as long as their trip is held. */
export type BoardingPassesState = BoardingPassCollectionUIModel[];

/** Brings the documents that the device keeps apart from the passes. */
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
    // An answer without passes takes nothing away that opens a gate.
    if (result.items.length === 0) return state;
    const index = state.findIndex(
      ({ pnr, legCode }) => pnr === result.pnr && legCode === result.legCode,
    );
    return index < 0 ? [...state, result] : state.map((held, i) => (i === index ? result : held));
  },
  [ADD_PASS_DOCUMENTS]: (state, { payload }: ActionWith<{ payload: readonly LegDocuments[] }>) =>
    state.map((held) => {
      const found = payload.find(
        ({ pnr, legCode }) => pnr === held.pnr && legCode === held.legCode,
      );
      return found ? held.withDocuments(found.documents) : held;
    }),
  [RT_ALL]: () => [],
});
