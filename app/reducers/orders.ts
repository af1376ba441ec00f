import type { MoneyAndPoints } from '#/models/base/money';
import type { BookingPurchase } from '#/models/booking/PurchaseOrderTransformer';
import type { OrderResponse } from '#/models/cart/orderResponse';
import { type BookedHold, readBookedHold } from '#/models/purchases/bookedHold';
import { getItemName } from '#/models/purchases/itemKey';
import type { UserProfileSignInResponse } from '#/models/profile/profileResponses';
import {
  actionableCodes,
  type Incident,
  isServerUnavailable,
  type PaymentVerdict,
} from '#/services/incidents';

import { ProfileActionTypes } from './actionTypes';
import { ActionTypes } from './asyncActionTypes';
import { type ActionWith, createReducer } from './createReducer';
import { filterStable } from './filterStable';
import {
  isOwnedByAnotherMember,
  type SignOutFields,
  setLeftBy,
  type SessionEndFields,
} from './sessionEnd';
import { OrderActionTypes } from './orderActionTypes';

/** What the device stores of an order. It has no payment data. */
export interface Order {
  cartId: string;
  flow: 'WCI' | 'MYB' | 'BOOKING';
  /**
   * What the order pays for: a reservation code, or the passengers and flights of a new booking.
   * The app never pays for it twice without a warning.
   */
  subject: string;
  /** Empty until a new booking has a code. */
  pnrCode: string;
  lastName: string;
  /** For a new booking its travelers, otherwise the items that cost money. See `createItemKey`. */
  things?: readonly string[];
  /** Receives the receipt. */
  email: string;
  /** The order charges money or points. */
  isPayment: boolean;
  /** The amount that the checkout showed. */
  price?: MoneyAndPoints;
  /** The user pays later, in a shop: nothing was charged, whatever the result. */
  isCash?: boolean;
  /** The order pays for a held trip, which can also be paid for elsewhere. */
  paysHold?: boolean;
  /** Trips that the device had before a new booking, so that it finds the new one. */
  knownTrips?: readonly string[];
  sentAt: number;
}

export interface SentOrder extends Order {
  /**
   * The screen of a `sent` order waits for its result. The app looks an `open` order up, because its response was lost or
   * the user has left the screen. The airline itself can't tell whether an `unresolved` one was charged. A `paid` booking
   * may also be held.
   */
  state: 'sent' | 'open' | 'unresolved' | 'paid' | 'refused';
  /** The user has seen the result. */
  isTold: boolean;
  /** The device has loaded what the order has changed. */
  isSettled: boolean;
  /** Analytics have tracked the purchase. */
  isReported?: boolean;
  /** Set if a new booking isn't paid for yet. */
  hold?: BookedHold;
  /** The confirmation of a new booking, until the user closes it. The device doesn't store it. */
  purchase?: BookingPurchase;
  /**
   * The confirmation no longer opens by itself: it would cover the result of a later order, or be
   * shown to another person.
   */
  isOvertaken?: boolean;
  /** Number of the member who was signed out before they saw the result. */
  leftBy?: string;
}

type Orders = SentOrder[];
type OrderAction = ActionWith<{ order: Order }>;
export type OrderAnswered = ActionWith<{
  order: SentOrder;
  verdict: PaymentVerdict;
  pnrCode: string;
  purchase?: BookingPurchase;
}>;

const isFinished = ({ state, isTold, isSettled }: SentOrder): boolean =>
  isTold && (state !== 'paid' || isSettled);

const change = (
  orders: Orders,
  { cartId }: Pick<Order, 'cartId'>,
  changes: Partial<SentOrder>,
): Orders =>
  orders
    .map((order) => (order.cartId === cartId ? { ...order, ...changes } : order))
    .filter((order) => !isFinished(order));

/**
 * True if the order pays for `subject`, or for one of its flights: with other passengers or another
 * return flight, that flight would be charged twice.
 */
export const isPaymentFor =
  (subject: string) =>
  (order: Pick<Order, 'subject'>): boolean => {
    // The subject of a new booking begins with its passengers.
    const [, ...flights] = subject.split(',');
    const [, ...ordered] = order.subject.split(',');
    return order.subject === subject || ordered.some((flight) => flights.includes(flight));
  };

/**
 * True if a new order makes the notice about an earlier one obsolete: it is for the same cart, or
 * it pays again for a refused order and contains all of its items.
 */
const isReplacedBy = (order: Order, earlierOrder: SentOrder): boolean => {
  if (earlierOrder.cartId === order.cartId) return true;
  const itemNames = order.things?.map(getItemName);
  const lacksItem = earlierOrder.things?.some((key) => !itemNames?.includes(getItemName(key)));
  return (
    order.isPayment &&
    earlierOrder.state === 'refused' &&
    !lacksItem &&
    isPaymentFor(order.subject)(earlierOrder)
  );
};

const suppressConfirmations = (orders: Orders): Orders =>
  orders.map((order) => ({ ...order, isOvertaken: true }));

const addSentOrder = (orders: Orders, { order }: OrderAction): Orders => [
  ...suppressConfirmations(orders.filter((former) => !isReplacedBy(order, former))),
  { ...order, state: 'sent', isTold: false, isSettled: false },
];

/**
 * Hides the result from Home if the screen of the order shows it. The confirmation of a new booking
 * must be shown until the user closes it, even after a restart.
 */
const applyResult = (
  orders: Orders,
  { cartId, pnrCode, flow }: Order,
  state: 'paid' | 'refused',
  purchase?: BookingPurchase,
): Orders => {
  const isAwaited = orders.some((order) => order.cartId === cartId && order.state === 'sent');
  const hasConfirmation = flow === 'BOOKING' && state === 'paid';
  const changes = {
    state,
    pnrCode: purchase?.pnr ?? pnrCode,
    purchase,
    hold: purchase && readBookedHold(purchase),
    isTold: isAwaited && !hasConfirmation,
    isSettled: false,
  };
  return change(orders, { cartId }, changes);
};

/** Adds orders of other tabs. If both tabs have ordered the same cart, the latest order counts. */
const mergeStoredOrders = (orders: Orders, { kept }: ActionWith<{ kept: Orders }>): Orders => {
  const isNew = ({ cartId, sentAt }: SentOrder): boolean =>
    !orders.some((order) => order.cartId === cartId && order.sentAt >= sentAt);
  const added = kept.filter(isNew);
  const isReplaced = (order: SentOrder) => added.some(({ cartId }) => cartId === order.cartId);
  return added.length > 0 ? [...added, ...orders.filter((order) => !isReplaced(order))] : orders;
};

/** State of a free order without a response: the trip is loaded again, and shows the result. */
export const ACKNOWLEDGED_BY_TRIP = { state: 'paid', isTold: true } as const;

export const isResolved = ({ state }: SentOrder): boolean =>
  state === 'paid' || state === 'refused';

const isAwaitingResponse = ({ isPayment, state }: SentOrder): boolean =>
  isPayment && state === 'sent';

const isNotCharged = (verdict?: PaymentVerdict) => verdict === 'refused' || verdict === 'notSent';

const applyFailure = (
  orders: Orders,
  { order, incident }: OrderAction & { incident?: Incident },
): Orders => {
  if (!order.isPayment && incident && isServerUnavailable(incident))
    return change(orders, order, ACKNOWLEDGED_BY_TRIP);
  // A request without an incident was canceled before the order was sent.
  if (!order.isPayment || !incident || isNotCharged(incident.verdict))
    return applyResult(orders, order, 'refused');
  // A booking that was paid before still has to be looked up, because its code is unknown.
  if (incident.verdict === 'paid' && order.flow !== 'BOOKING')
    return applyResult(orders, order, 'paid');
  const isDoubted = incident.actionable === actionableCodes.ABORT;
  return change(orders, order, { state: isDoubted ? 'unresolved' : 'open' });
};

const payment = ActionTypes.SUBMIT_PAYMENT;
const bookingPayment = ActionTypes.SUBMIT_BOOKING_PAYMENT;

/** Orders whose result the user hasn't seen, or whose purchase the device hasn't loaded. */
export default createReducer<Orders>()([], {
  [payment.START]: addSentOrder,
  [payment.SUCCESS]: (orders, { order, result }: OrderAction & { result: OrderResponse }) =>
    applyResult(orders, order, 'paid' in result ? 'paid' : 'refused'),
  [payment.FAIL]: applyFailure,

  [bookingPayment.START]: addSentOrder,
  [bookingPayment.SUCCESS]: (
    orders,
    { order, result }: OrderAction & { result: BookingPurchase },
  ) => applyResult(orders, order, 'paid', result),
  [bookingPayment.FAIL]: applyFailure,

  [OrderActionTypes.MERGE_STORED]: mergeStoredOrders,
  [OrderActionTypes.MOVED_TO_BACKGROUND]: (orders, { cartId }: ActionWith<{ cartId: string }>) =>
    orders.some((order) => order.cartId === cartId && isAwaitingResponse(order))
      ? change(orders, { cartId }, { state: 'open' })
      : orders,
  [OrderActionTypes.RESOLVED]: (orders, { order, verdict, pnrCode, purchase }: OrderAnswered) =>
    change(orders, order, {
      state: verdict === 'paid' ? verdict : isNotCharged(verdict) ? 'refused' : 'unresolved',
      pnrCode,
      // The deadline of the hold stays the one from the first response.
      ...(purchase && { purchase, hold: order.hold ?? readBookedHold(purchase) }),
    }),
  [OrderActionTypes.RECEIPT_SENT]: (orders, { order }: OrderAction) =>
    change(orders, order, { email: '' }),
  [OrderActionTypes.REPORTED]: (orders, { order }: OrderAction) =>
    change(orders, order, { isReported: true }),
  [OrderActionTypes.SYNCED]: (orders, { order }: OrderAction) =>
    change(orders, order, { isSettled: true }),
  [OrderActionTypes.ACKNOWLEDGED]: (orders, { order }: OrderAction) =>
    change(orders, order, { isTold: true, purchase: undefined }),

  // After a sign-out, only payments that may still be charged stay.
  [ActionTypes.SIGN_OUT_USER_PROFILE.SUCCESS]: (orders, signOut: ActionWith<SignOutFields>) =>
    orders
      .filter((order) => !isResolved(order))
      .map((order) => (isAwaitingResponse(order) ? { ...order, state: 'open' as const } : order))
      .map(setLeftBy(signOut)),
  [ProfileActionTypes.SESSION_ENDED]: (orders, sessionEnd: ActionWith<SessionEndFields>) =>
    (sessionEnd.end === 'browserClosed' ? suppressConfirmations(orders) : orders).map(
      setLeftBy(sessionEnd),
    ),
  [ActionTypes.SIGN_IN_USER_PROFILE.SUCCESS]: (
    orders,
    { result }: ActionWith<{ result: UserProfileSignInResponse }>,
  ) => {
    const member = result.userProfile?.ffNumber?.toString();
    return filterStable(
      orders,
      (order) => !isOwnedByAnotherMember(order, member) || !isResolved(order),
    );
  },
});
