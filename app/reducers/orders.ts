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

/** What was ordered. It tells nothing of how it is paid. */
export interface Order {
  cartId: string;
  /** Who takes it: check-in, manage booking, or the booking of new flights. */
  flow: 'WCI' | 'MYB' | 'BOOKING';
  /** What it pays for: the code of a trip, or the flights of a new one. Nobody pays for it twice. */
  subject: string;
  /** Of a new booking the airline tells the code. */
  pnrCode: string;
  lastName: string;
  /** Who flies with a new booking; of a trip that was booked before, each seat and extra, and for whom it is. */
  things?: readonly string[];
  /** Where the receipt goes. */
  email: string;
  /** Something is charged for it. */
  isPayment: boolean;
  /** What the checkout showed as due. */
  price?: MoneyAndPoints;
  /** It is paid in a shop later on: whatever became of it, nothing was charged. */
  isCash?: boolean;
  /** It pays for a trip whose places are held, which can be done elsewhere too. */
  paysHold?: boolean;
  /** Of a new booking: the trips that the device knew before, so that a new one among the member's trips stands out. */
  knownTrips?: readonly string[];
  /** In milliseconds. */
  sentAt: number;
}

/** An order that has left, and what its traveller does not know or does not have yet. */
export interface SentOrder extends Order {
  /**
   * The screen of a sent order waits for its result. An open order may have been charged, and the app finds out: its
   * response was lost, or the user has left the screen. An unresolved one may have been charged, and the airline itself
   * can't tell. A paid booking may also be held, as `hold` says.
   */
  state: 'sent' | 'open' | 'unresolved' | 'paid' | 'refused';
  /** The person has seen what became of it. */
  isTold: boolean;
  /** The device holds what it has changed. */
  isSettled: boolean;
  /** Analytics have been told of a new booking. */
  isReported?: boolean;
  /** A new booking that is yet to be paid. */
  hold?: BookedHold;
  /** The confirmation of a new booking, until the user closes it. The device doesn't store it. */
  purchase?: BookingPurchase;
  /** Its confirmation opens no more by itself: it would cover what became of a later order, or show it to the next person. */
  isOvertaken?: boolean;
  /** The number of the member who was signed out before they knew. */
  leftBy?: string;
}

type Orders = SentOrder[];
type OrderAction = ActionWith<{ order: Order }>;
/** What a look-up has found out about an order. */
export type OrderAnswered = ActionWith<{
  order: SentOrder;
  verdict: PaymentVerdict;
  /** The trip that was booked, or that the order is for. */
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
 * Whether an order pays for the same as `subject`, or for one of its flights: with another party or another way back it
 * would charge that one a second time.
 */
export const isPaymentFor =
  (subject: string) =>
  (order: Pick<Order, 'subject'>): boolean => {
    // A new booking names its party first.
    const [, ...flights] = subject.split(',');
    const [, ...ordered] = order.subject.split(',');
    return order.subject === subject || ordered.some((flight) => flights.includes(flight));
  };

/**
 * Whoever pays again need not be told any more that they can, also where they have changed the trip. Whoever books the
 * same flight for somebody else, or buys something else for a trip, still has to hear what they lack.
 */
const isReplacedBy = (order: Order, former: SentOrder): boolean => {
  if (former.cartId === order.cartId) return true;
  const things = order.things?.map(getItemName);
  const lacksSomething = former.things?.some((thing) => !things?.includes(getItemName(thing)));
  return (
    order.isPayment &&
    former.state === 'refused' &&
    !lacksSomething &&
    isPaymentFor(order.subject)(former)
  );
};

const suppressConfirmations = (orders: Orders): Orders =>
  orders.map((former) => ({ ...former, isOvertaken: true }));

const addSentOrder = (orders: Orders, { order }: OrderAction): Orders => [
  ...suppressConfirmations(orders.filter((former) => !isReplacedBy(order, former))),
  { ...order, state: 'sent', isTold: false, isSettled: false },
];

/**
 * The screen that has sent an order tells what became of it, unless its traveller has left. The confirmation of a new
 * booking stands until somebody closes it, whenever the app ends.
 */
const applyResult = (
  orders: Orders,
  { cartId, pnrCode, flow }: Order,
  state: 'paid' | 'refused',
  purchase?: BookingPurchase,
): Orders => {
  const isAwaited = orders.some((order) => order.cartId === cartId && order.state === 'sent');
  const isToBeClosed = flow === 'BOOKING' && state === 'paid';
  // What was read here before the answer lacks what it has changed.
  return change(
    orders,
    { cartId },
    {
      state,
      pnrCode: purchase?.pnr ?? pnrCode,
      purchase,
      hold: purchase && readBookedHold(purchase),
      isTold: isAwaited && !isToBeClosed,
      isSettled: false,
    },
  );
};

/** Of what two tabs have ordered, each knows the latest try. */
const mergeStoredOrders = (orders: Orders, { kept }: ActionWith<{ kept: Orders }>): Orders => {
  const isNew = ({ cartId, sentAt }: SentOrder): boolean =>
    !orders.some((order) => order.cartId === cartId && order.sentAt >= sentAt);
  const added = kept.filter(isNew);
  const isReplaced = (order: SentOrder) => added.some(({ cartId }) => cartId === order.cartId);
  return added.length > 0 ? [...added, ...orders.filter((order) => !isReplaced(order))] : orders;
};

/** Of one that costs nothing, and whose answer was lost: the trip is read, and shows what became of it. */
export const ACKNOWLEDGED_BY_TRIP = { state: 'paid', isTold: true } as const;

export const isResolved = ({ state }: SentOrder): boolean =>
  state === 'paid' || state === 'refused';

/** Whether somebody waits for its answer on a screen. */
const isAwaitingResponse = ({ isPayment, state }: SentOrder): boolean =>
  isPayment && state === 'sent';

const IN_BACKGROUND = { state: 'open' } as const;

/** What became of an order once its verdict is known. */
const STATE_BY_VERDICT = {
  paid: 'paid',
  refused: 'refused',
  notSent: 'refused',
  unknown: 'unresolved',
} as const satisfies Record<PaymentVerdict, SentOrder['state']>;

const applyFailure = (
  orders: Orders,
  { order, incident }: OrderAction & { incident?: Incident },
): Orders => {
  if (!order.isPayment) {
    return incident && isServerUnavailable(incident)
      ? change(orders, order, ACKNOWLEDGED_BY_TRIP)
      : applyResult(orders, order, 'refused');
  }
  // A request without an incident was canceled before anything was ordered.
  const state = incident ? STATE_BY_VERDICT[incident.verdict ?? 'unknown'] : 'refused';
  // The code of a booking that was paid before is yet to be found.
  const isFound = state === 'paid' && order.flow !== 'BOOKING';
  if (state === 'refused' || isFound) return applyResult(orders, order, state);
  const isDoubted = state === 'unresolved' && incident?.actionable === actionableCodes.ABORT;
  return change(orders, order, { state: isDoubted ? 'unresolved' : 'open' });
};

const payment = ActionTypes.SUBMIT_PAYMENT;
const bookingPayment = ActionTypes.SUBMIT_BOOKING_PAYMENT;

/** The orders whose travellers don't know yet what became of them, or lack what they have bought. */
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

  [OrderActionTypes.READ]: mergeStoredOrders,
  [OrderActionTypes.UNWATCHED]: (orders, { cartId }: ActionWith<{ cartId: string }>) =>
    orders.some((order) => order.cartId === cartId && isAwaitingResponse(order))
      ? change(orders, { cartId }, IN_BACKGROUND)
      : orders,
  [OrderActionTypes.ANSWERED]: (orders, { order, verdict, pnrCode, purchase }: OrderAnswered) =>
    change(orders, order, {
      state: STATE_BY_VERDICT[verdict],
      pnrCode,
      // The first answer tells how long the booking is held.
      ...(purchase && { purchase, hold: order.hold ?? readBookedHold(purchase) }),
    }),
  [OrderActionTypes.MAILED]: (orders, { order }: OrderAction) =>
    change(orders, order, { email: '' }),
  [OrderActionTypes.REPORTED]: (orders, { order }: OrderAction) =>
    change(orders, order, { isReported: true }),
  [OrderActionTypes.SETTLED]: (orders, { order }: OrderAction) =>
    change(orders, order, { isSettled: true }),
  [OrderActionTypes.TOLD]: (orders, { order }: OrderAction) =>
    change(orders, order, { isTold: true, purchase: undefined }),

  // Trips and screens have left with whoever asked for it. What may still be charged is told all the same.
  [ActionTypes.SIGN_OUT_USER_PROFILE.SUCCESS]: (orders, leaving: ActionWith<SignOutFields>) =>
    orders
      .filter((order) => !isResolved(order))
      .map((order) => (isAwaitingResponse(order) ? { ...order, ...IN_BACKGROUND } : order))
      .map(setLeftBy(leaving)),
  [ProfileActionTypes.SESSION_ENDED]: (orders, leaving: ActionWith<SessionEndFields>) =>
    (leaving.end === 'closed' ? suppressConfirmations(orders) : orders).map(setLeftBy(leaving)),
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
