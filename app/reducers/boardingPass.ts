import { ActionTypes } from './asyncActionTypes';
import { CheckInActionTypes } from './checkInActionTypes';
import { type ActionWith, createReducer } from './createReducer';

interface BoardingPassState {
  loading: boolean;
  errorCode: string | number | null;
  failedLeg: { pnrCode: string; legCode: string } | null;
}

const initialState: BoardingPassState = {
  loading: false,
  errorCode: null,
  failedLeg: null,
};

const { START, SUCCESS, FAIL } = ActionTypes.RETRIEVE_BOARDING_PASSES;

export default createReducer<BoardingPassState>()(initialState, {
  [START]: (state) => ({ ...state, loading: true, errorCode: null, failedLeg: null }),
  [SUCCESS]: (state) => ({ ...state, loading: false, errorCode: null }),
  [FAIL]: (
    state,
    {
      errorCode = null,
      pnrCode,
      legCode,
    }: ActionWith<{ errorCode: string | number | null; pnrCode: string; legCode: string }>,
  ) => ({ ...state, loading: false, errorCode, failedLeg: { pnrCode, legCode } }),
  [CheckInActionTypes.RESET_CHECK_IN]: () => initialState,
});
