import { createSelector } from 'reselect';

import { isOwnedByAnotherMember } from '#/reducers/sessionEnd';
import type { SentOrder } from '#/models/purchases/order';
import { isPaymentFor } from '#/reducers/orders';
import type { RootState } from '#/store/asyncActions';
import { getDataOwner } from '#/store/sessionSelectors';
import { getPNRUIModelByPNRCode } from '#/store/trips/reservationSelectors';

export const isPaymentUncertain = ({ state }: SentOrder): boolean =>
  state === 'open' || state === 'unresolved';

export const getBookingPurchase = ({ orders }: RootState, pnrCode: string) =>
  orders.find((order) => order.pnrCode === pnrCode && order.purchase)?.purchase;

const needsReconciling = (order: SentOrder): boolean =>
  isPaymentUncertain(order) || (order.state === 'paid' && !order.isSettled);

/** Orders of a member who was signed out wait until they sign in again. */
const getVisibleOrders = createSelector(
  ({ orders }: RootState) => orders,
  getDataOwner,
  (orders, owner) => orders.filter((order) => !isOwnedByAnotherMember(order, owner)),
);

/**
 * Payments for a trip are looked up for everyone, because the next user can't pay for the trip
 * while they are uncertain.
 */
export const getOrdersToReconcile = (state: RootState): SentOrder[] => {
  const blocksTrip = (order: SentOrder) => isPaymentUncertain(order) && order.flow !== 'BOOKING';
  return state.orders
    .filter(needsReconciling)
    .filter((order) => blocksTrip(order) || getVisibleOrders(state).includes(order));
};

export const getPendingTripCode = (state: RootState): string | undefined =>
  getVisibleOrders(state).find(
    (order) =>
      order.flow === 'BOOKING' &&
      order.state === 'paid' &&
      !order.isSettled &&
      !getPNRUIModelByPNRCode(state, order.pnrCode),
  )?.pnrCode;

export const getUnacknowledgedOrders = createSelector(getVisibleOrders, (orders) =>
  orders.filter(({ isPayment, state, isTold }) => isPayment && !isTold && state !== 'sent'),
);

/** True if an earlier payment for the same may have been charged, except those of other members. */
export const hasPendingOrder = (state: RootState, subject: string): boolean =>
  getVisibleOrders(state).filter(isPaymentFor(subject)).some(isPaymentUncertain);

export const isPaymentInBackground = (
  { orders }: RootState,
  { cartId }: Pick<SentOrder, 'cartId'>,
): boolean => orders.some((order) => order.cartId === cartId && order.state === 'open');

export const isAwaitingOrderResponse = ({ orders }: RootState): boolean =>
  orders.some(({ state }) => state === 'sent');
