import { CheckInActionTypes } from './checkInActionTypes';
import { type ActionWith, createReducer } from './createReducer';
import { OrderActionTypes } from './orderActionTypes';
import type { SentOrder } from '#/models/purchases/order';

export interface UnpaidCart {
  id: string | null;
  pnrCode: string;
  count: number;
}

interface UnconfirmedState {
  cart?: UnpaidCart;
  lost?: UnpaidCart;
}

export default createReducer<UnconfirmedState>()(
  {},
  {
    [CheckInActionTypes.SET_UNPAID_CART]: (
      { lost },
      { cart, pnrCode }: ActionWith<{ cart?: UnpaidCart; pnrCode: string }>,
    ) => ({ cart, lost: lost?.pnrCode === pnrCode ? undefined : lost }),
    // The user has read on Home that the cart was paid, or whom to call. So its trip must not ask
    // them to select the items again.
    [OrderActionTypes.ACKNOWLEDGED]: (unconfirmed, { order }: ActionWith<{ order: SentOrder }>) =>
      order.cartId === unconfirmed.lost?.id && order.state !== 'refused'
        ? { ...unconfirmed, lost: undefined }
        : unconfirmed,
  },
);
