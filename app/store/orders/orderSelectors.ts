import { createSelector } from 'reselect';

import { isOwnedByAnotherMember } from '#/reducers/sessionEnd';
import { isPaymentFor, type SentOrder } from '#/reducers/orders';
import type { RootState } from '#/store/asyncActions';
import { getPNRUIModelByPNRCode } from '#/store/api/reservationSelectors';
import { getDataOwner } from '#/store/sessionSelectors';

/** Whether nobody knows yet if it was charged. */
export const isPaymentUncertain = ({ state }: SentOrder): boolean =>
  state === 'open' || state === 'unresolved';

/** The confirmation of a new booking shows the airline's answer, which no device keeps. */
export const needsConfirmationData = ({ flow, isTold, purchase }: SentOrder): boolean =>
  flow === 'BOOKING' && !isTold && !purchase;

/** The confirmation of a new booking. */
export const getBookingPurchase = ({ orders }: RootState, pnrCode: string) =>
  orders.find((order) => order.pnrCode === pnrCode && order.purchase)?.purchase;

/** Whether there is something to ask or to read for an order. */
const needsReconciling = (order: SentOrder): boolean =>
  isPaymentUncertain(order) ||
  (order.state === 'paid' && (!order.isSettled || needsConfirmationData(order)));

/** What a member has left here waits for them, and nobody else reads of it. */
const isVisibleTo =
  (owner: string | null) =>
  (order: SentOrder): boolean =>
    !isOwnedByAnotherMember(order, owner);

const getVisibleOrders = (state: RootState): SentOrder[] =>
  state.orders.filter(isVisibleTo(getDataOwner(state)));

/** A payment for a trip is looked up for everybody: while it is uncertain, nobody can pay for that trip. */
export const getOrdersToReconcile = (state: RootState): SentOrder[] => {
  const isVisible = isVisibleTo(getDataOwner(state));
  const blocksTrip = (order: SentOrder) => isPaymentUncertain(order) && order.flow !== 'BOOKING';
  return state.orders.filter(
    (order) => needsReconciling(order) && (isVisible(order) || blocksTrip(order)),
  );
};

/** The code of a booked trip that this device does not hold yet. */
export const getPendingTripCode = (state: RootState): string | undefined =>
  getVisibleOrders(state).find(
    (order) =>
      order.flow === 'BOOKING' &&
      order.state === 'paid' &&
      !order.isSettled &&
      !getPNRUIModelByPNRCode(state, order.pnrCode),
  )?.pnrCode;

/** Payments that were cut off: their travellers have to be told what became of them. */
export const getUnacknowledgedOrders = createSelector(
  ({ orders }: RootState) => orders,
  getDataOwner,
  (orders, owner): readonly SentOrder[] =>
    orders
      .filter(isVisibleTo(owner))
      .filter(({ isPayment, state, isTold }) => isPayment && !isTold && state !== 'sent'),
);

const getPendingOrders = (state: RootState, subject: string): SentOrder[] =>
  getVisibleOrders(state).filter(isPaymentFor(subject)).filter(isPaymentUncertain);

/**
 * An earlier payment for the same thing of which they don't know yet whether it was charged. One of another member is
 * for that member to settle.
 */
export const hasPendingOrder = (state: RootState, subject: string): boolean =>
  getPendingOrders(state, subject).length > 0;

/** True if the airline itself can't tell whether an earlier payment was charged. */
export const hasUnresolvedOrder = (state: RootState, subject: string): boolean =>
  getPendingOrders(state, subject).some((order) => order.state === 'unresolved');

/** Whether it is to be paid in a shop: nothing was charged. */
export const isOrderedInCash = (state: RootState, subject: string): boolean =>
  hasPendingOrder(state, subject) && getPendingOrders(state, subject).every(({ isCash }) => isCash);

/** Whether Home tells what becomes of an order, as nobody waits for it on its screen. */
export const isPaymentInBackground = (
  { orders }: RootState,
  { cartId }: Pick<SentOrder, 'cartId'>,
): boolean => orders.some((order) => order.cartId === cartId && order.state === 'open');

/** Whether somebody waits for the answer to an order that has left. */
export const isAwaitingOrderResponse = ({ orders }: RootState): boolean =>
  orders.some(({ state }) => state === 'sent');
