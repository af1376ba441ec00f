/*
 * Keeps a list with at most one entry per `pnr`. Adding first drops an entry with the same `pnr`,
 * so the newest stands last, and removing an absent `pnr` changes no entries.
 */
import { ADD_RECENT_FFN, REMOVE_RECENT_FFN } from './actionTypes';
import { type ActionWith, createReducer } from './createReducer';

export interface RecentFFN {
  pnr: string;
  date: Date | string;
  ffnAssociation: 'SUCCESS' | 'FAIL' | 'ERROR_DATA';
}

type RecentFFNState = RecentFFN[];

type Payload = ActionWith<{ payload: RecentFFN }>;

const removeByPnr = (state: RecentFFNState, pnr: string) => state.filter((ffn) => ffn.pnr !== pnr);

export const recentFFNReducer = createReducer<RecentFFNState>()([], {
  [ADD_RECENT_FFN]: (state, { payload }: Payload) => [...removeByPnr(state, payload.pnr), payload],
  [REMOVE_RECENT_FFN]: (state, { payload }: Payload) => removeByPnr(state, payload.pnr),
});
