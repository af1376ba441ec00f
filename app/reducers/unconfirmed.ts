import { CheckInActionTypes } from './checkInActionTypes';
import { type ActionWith, createReducer } from './createReducer';
import { OrderActionTypes } from './orderActionTypes';
import type { SentOrder } from './orders';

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
    // Home has told that it was paid, or to call: whoever comes back to its trip is not to choose it again.
    [OrderActionTypes.TOLD]: (unconfirmed, { order }: ActionWith<{ order: SentOrder }>) =>
      order.cartId === unconfirmed.lost?.id && order.state !== 'refused'
        ? { ...unconfirmed, lost: undefined }
        : unconfirmed,
  },
);
