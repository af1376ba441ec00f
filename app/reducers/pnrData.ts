import { PnrDataActionTypes } from '#/services/actionTypes';

import { ActionTypes } from './asyncActionTypes';
import { type ActionWith, createReducer, type PlainAction } from './createReducer';

/** The unprocessed answer of a reservation look-up. */
export interface StoredPnrAnswer {
  pnr: unknown;
  pnrCode: string;
  isCheckIn: boolean;
  createdAt: number;
  updatedAt: number;
}

type AnswersByCode = Record<string, StoredPnrAnswer | undefined>;

export interface PnrDataState {
  /** Answers of manage-booking look-ups. */
  myb: AnswersByCode;
  /** Answers of check-in look-ups. */
  chk: AnswersByCode;
}

const initialState: PnrDataState = { myb: {}, chk: {} };

const addTo =
  (kind: keyof PnrDataState, name: string) =>
  (state: PnrDataState, action: PlainAction): PnrDataState => {
    const { payload } = action as ActionWith<{ payload?: StoredPnrAnswer }>;
    if (!payload?.pnrCode) {
      if (__DEV__) console.warn(`⚠️ Invalid data on ${name}/pnrDataReducer`);
      return state;
    }
    return { ...state, [kind]: { ...state[kind], [payload.pnrCode]: { ...payload } } };
  };

export const pnrDataReducer = createReducer<PnrDataState>()(initialState, {
  [PnrDataActionTypes.ADD_MYB]: addTo('myb', 'ADD_MYB'),
  [PnrDataActionTypes.ADD_CHK]: addTo('chk', 'ADD_CHK'),
  [PnrDataActionTypes.CLEAR]: () => initialState,
  [ActionTypes.SIGN_OUT_USER_PROFILE.SUCCESS]: () => initialState,
});
