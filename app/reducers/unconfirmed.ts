import { ActionTypes } from './asyncActionTypes';
import { CheckInActionTypes } from './checkInActionTypes';
import { type ActionWith, createReducer } from './createReducer';

export interface UnpaidCart {
  id: string | null;
  pnrCode: string;
  /** How much there is yet to be paid. */
  count: number;
}

interface UnconfirmedState {
  /** What somebody has before them and has not paid. */
  cart?: UnpaidCart;
  /** What it was when the app was closed, until somebody comes back to that trip. */
  lost?: UnpaidCart;
}

export default createReducer<UnconfirmedState>()(
  {},
  {
    [CheckInActionTypes.NOTE_UNCONFIRMED]: (
      { lost },
      { cart, pnrCode }: ActionWith<{ cart?: UnpaidCart; pnrCode: string }>,
    ) => ({ cart, lost: lost?.pnrCode === pnrCode ? undefined : lost }),
    [ActionTypes.SIGN_OUT_USER_PROFILE.SUCCESS]: () => ({}),
  },
);
