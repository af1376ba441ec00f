import { BoardingPassCollectionUIModel } from '#/models/trips/BoardingPassCollectionUIModel';

import { ActionTypes } from './asyncActionTypes';
import { CheckInActionTypes } from './checkInActionTypes';
import { type ActionWith, createReducer } from './createReducer';

/** The running request for boarding passes and its outcome. */
export interface BoardingPassState {
  loading: boolean;
  boardingPassCollection: BoardingPassCollectionUIModel;
  errorCode: string | number | null;
  /** What Home knows of blocked adjacent seats, kept for the trip screens. */
  seat: unknown;
}

const initialState: BoardingPassState = {
  loading: false,
  boardingPassCollection: new BoardingPassCollectionUIModel({}, ''),
  errorCode: null,
  seat: null,
};

const { START, SUCCESS, FAIL } = ActionTypes.RETRIEVE_BOARDING_PASSES;

export default createReducer<BoardingPassState>()(initialState, {
  [START]: (state) => ({ ...state, loading: true, errorCode: null }),
  [SUCCESS]: (state, { result }: ActionWith<{ result: BoardingPassCollectionUIModel }>) => ({
    ...state,
    loading: false,
    boardingPassCollection: result,
    errorCode: null,
  }),
  [FAIL]: (state, { errorCode }: ActionWith<{ errorCode?: string | number }>) => ({
    ...state,
    loading: false,
    errorCode: errorCode ?? null,
  }),
  [CheckInActionTypes.RESET_CHECK_IN]: () => initialState,
  [CheckInActionTypes.ADD_SEAT]: (state, { seat }: ActionWith<{ seat: unknown }>) => ({
    ...state,
    seat,
  }),
});
