import { createSelector } from 'reselect';

import { getDeviceTime } from '#/platform/clock';
import { isLeftByAnother } from '#/reducers/leaving';
import { paysFor, type SentOrder } from '#/reducers/orders';
import type { RootState } from '#/store/asyncActions';
import { getPNRUIModelByPNRCode } from '#/store/api/reservationSelectors';
import { getOwner } from '#/store/sessionSelectors';

/** Whether nobody knows yet if it was charged. */
export const isInDoubt = ({ state }: SentOrder): boolean =>
  state === 'open' || state === 'unresolved';

/** What became of an order is looked for that long. */
const DAY = 24 * 60 * 60_000;

export const canBeAsked = ({ sentAt }: SentOrder): boolean => getDeviceTime() - sentAt < DAY;

/** The confirmation of a new booking shows the airline's answer, which no device keeps. */
export const lacksConfirmation = (
  { flow, isTold, pnrCode }: SentOrder,
  { purchases }: RootState,
): boolean => flow === 'BOOKING' && !isTold && !purchases[pnrCode];

/** Whether there is something to ask or to read for an order. */
const isUnsettled = (order: SentOrder, state: RootState): boolean => {
  if (isInDoubt(order)) return canBeAsked(order);
  return order.state === 'paid' && (!order.isSettled || lacksConfirmation(order, state));
};

/** What a member has left here waits for them, and nobody else reads of it. */
const isFor =
  (owner: string | null) =>
  (order: SentOrder): boolean =>
    !isLeftByAnother(order, owner);

const getOwnOrders = (state: RootState): SentOrder[] => state.orders.filter(isFor(getOwner(state)));

export const getUnsettledOrders = (state: RootState): SentOrder[] =>
  getOwnOrders(state).filter((order) => isUnsettled(order, state));

/** The code of a booked trip that this device does not hold yet. */
export const getAwaitedTrip = (state: RootState): string | undefined =>
  getOwnOrders(state).find(
    (order) =>
      order.flow === 'BOOKING' &&
      order.state === 'paid' &&
      !order.isSettled &&
      !getPNRUIModelByPNRCode(state, order.pnrCode),
  )?.pnrCode;

/** Payments that were cut off: their travellers have to be told what became of them. */
export const getUntoldOrders = createSelector(
  ({ orders }: RootState) => orders,
  getOwner,
  (orders, owner): readonly SentOrder[] =>
    orders
      .filter(isFor(owner))
      .filter(({ isPayment, state, isTold }) => isPayment && !isTold && state !== 'sent'),
);

const listOpenOrders = (state: RootState, subject: string): SentOrder[] =>
  getOwnOrders(state)
    .filter(paysFor(subject))
    .filter((order) => isInDoubt(order) || order.state === 'unwatched');

/**
 * An earlier payment for the same thing of which they don't know yet whether it was charged. One of another member is
 * for that member to settle.
 */
export const hasOpenOrder = (state: RootState, subject: string): boolean =>
  listOpenOrders(state, subject).length > 0;

/** Whether it is to be paid in a shop: nothing was charged. */
export const isOrderedInCash = (state: RootState, subject: string): boolean =>
  hasOpenOrder(state, subject) && listOpenOrders(state, subject).every(({ isCash }) => isCash);

/** Whether Home tells what becomes of an order, as nobody waits for it on its screen. */
export const isUnwatched = (
  { orders }: RootState,
  { cartId }: Pick<SentOrder, 'cartId'>,
): boolean => orders.some((order) => order.cartId === cartId && order.state === 'unwatched');

/** Whether somebody waits for the answer to an order that has left. */
export const isOrderSent = ({ orders }: RootState): boolean =>
  orders.some(({ state }) => state === 'sent');
