import { createSelector } from 'reselect';

import { now } from '#/platform/clock';
import type { SentOrder } from '#/reducers/orders';
import type { RootState } from '#/store/asyncActions';

/** The airline tells for a day what became of an order. */
const DAY = 24 * 60 * 60_000;

export const canBeAsked = ({ sentAt }: SentOrder): boolean => now().getTime() - sentAt < DAY;

/** Whether there is something to ask or to read for an order. */
const isUnsettled = (order: SentOrder, { booking }: RootState): boolean => {
  const { state, flow, isTold, isSettled } = order;
  if (state === 'open') return canBeAsked(order);
  if (state !== 'paid') return false;
  if (flow !== 'BOOKING') return !isSettled;
  // Who has seen the confirmation has all. To show it again takes the airline's answer.
  return !isTold && !(isSettled && booking.purchaseOrder);
};

export const getUnsettledOrders = (state: RootState): SentOrder[] =>
  state.orders.filter((order) => isUnsettled(order, state));

/** Payments that were cut off: their travellers have to be told what became of them. */
export const getUntoldOrders = createSelector(
  ({ orders }: RootState) => orders,
  (orders): readonly SentOrder[] =>
    orders.filter(({ isPayment, state, isTold }) => isPayment && !isTold && state !== 'sent'),
);

/** An earlier payment for the same thing of which nobody knows yet whether it was charged. */
export const hasOpenOrder = ({ orders }: RootState, subject: string): boolean =>
  orders.some(
    ({ state, ...order }) => (state === 'open' || state === 'left') && order.subject === subject,
  );

/** Whether somebody waits for the answer to a payment that has left. */
export const isPaymentSent = ({ orders }: RootState): boolean =>
  orders.some(({ isPayment, state }) => isPayment && state === 'sent');
