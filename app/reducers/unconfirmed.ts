import { ActionTypes } from './asyncActionTypes';
import { CheckInActionTypes } from './checkInActionTypes';
import { type ActionWith, createReducer } from './createReducer';

/** The cart that somebody has before them, with how much there is yet to be paid. */
export interface UnconfirmedCart {
  id: string | null;
  pnrCode: string;
  count: number;
}

interface UnconfirmedState {
  cart?: UnconfirmedCart;
}

/** What is in view and not paid. Found after a start, it tells that the app was closed in the middle. */
export default createReducer<UnconfirmedState>()(
  {},
  {
    [CheckInActionTypes.NOTE_UNCONFIRMED]: (_state, { cart }: ActionWith<UnconfirmedState>) => ({
      cart,
    }),
    [ActionTypes.SIGN_OUT_USER_PROFILE.SUCCESS]: () => ({}),
  },
);
