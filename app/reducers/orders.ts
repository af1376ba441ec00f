import type { BookingPurchase } from '#/models/booking/PurchaseOrderTransformer';
import type { OrderResponse } from '#/models/cart/orderResponse';
import { type BookedHold, readBookedHold } from '#/models/purchases/bookedHold';
import { getItemName } from '#/models/purchases/itemKey';
import type { UserProfileSignInResponse } from '#/models/profile/profileResponses';
import { type Incident, isServerUnavailable } from '#/services/incidents';

import { ProfileActionTypes } from './actionTypes';
import { ActionTypes } from './asyncActionTypes';
import { type FailedPayment, isPossiblyCharged } from './confirmation';
import { type ActionWith, createReducer } from './createReducer';
import { doubleCharges } from './doubleCharges';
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
  /** It is paid in a shop later on: whatever became of it, nothing was charged. */
  isCash?: boolean;
  /** It pays for a trip whose places are held, which can be done elsewhere too. */
  paysHold?: boolean;
  /** In milliseconds. */
  sentAt: number;
}

/** An order that has left, and what its traveller does not know or does not have yet. */
export interface SentOrder extends Order {
  /**
   * Of one that is unwatched, the request goes on, but nobody waits for it on its screen. An open one may have been
   * charged: its answer was lost. Of an unresolved one only the airline's people can tell. A booking is paid, or kept as
   * `hold` says.
   */
  state: 'sent' | 'unwatched' | 'open' | 'unresolved' | 'paid' | 'refused';
  /** The person has seen what became of it. */
  isTold: boolean;
  /** The device holds what it has changed. */
  isSettled: boolean;
  /** Analytics have been told of a new booking. */
  isReported?: boolean;
  /** A new booking that is yet to be paid. */
  hold?: BookedHold;
  /** Its confirmation opens no more by itself: it would cover what became of a later order, or show it to the next person. */
  isOvertaken?: boolean;
  /** The number of the member who was signed out before they knew. */
  leftBy?: string;
}

type Orders = SentOrder[];
type OrderAction = ActionWith<{ order: Order }>;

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
  { cartId, pnrCode, flow, hold }: Pick<SentOrder, 'cartId' | 'pnrCode' | 'flow' | 'hold'>,
  state: 'paid' | 'refused',
): Orders => {
  const isUnwatched = orders.some(
    (order) => order.cartId === cartId && order.state === 'unwatched',
  );
  const isToBeClosed = flow === 'BOOKING' && state === 'paid';
  // What was read here before the answer lacks what it has changed.
  const changes = { state, pnrCode, hold, isTold: !isUnwatched && !isToBeClosed, isSettled: false };
  return change(orders, { cartId }, changes);
};

/** Of what two tabs have ordered, each knows the latest try. */
const mergeStoredOrders = (orders: Orders, { kept }: ActionWith<{ kept: Orders }>): Orders => {
  const isNew = ({ cartId, sentAt }: SentOrder): boolean =>
    !orders.some((order) => order.cartId === cartId && order.sentAt >= sentAt);
  const added = kept.filter(isNew);
  const isReplaced = (order: SentOrder) => added.some(({ cartId }) => cartId === order.cartId);
  return added.length > 0 ? [...added, ...orders.filter((order) => !isReplaced(order))] : orders;
};

/** A lost answer can still be found out. Otherwise the airline itself has said that it doesn't know. */
const toUncertainState = (incident?: Incident): Pick<SentOrder, 'state'> => ({
  state: incident?.hasNoResponse ? 'open' : 'unresolved',
});

/** Of one that costs nothing, and whose answer was lost: the trip is read, and shows what became of it. */
export const ACKNOWLEDGED_BY_TRIP = { state: 'paid', isTold: true } as const;

export const isResolved = ({ state }: SentOrder): boolean =>
  state === 'paid' || state === 'refused';

/** Whether somebody waits for its answer on a screen. */
const isAwaitingResponse = ({ isPayment, state }: SentOrder): boolean =>
  isPayment && state === 'sent';

const IN_BACKGROUND = { state: 'unwatched' } as const;

const payment = ActionTypes.SUBMIT_PAYMENT;
const bookingPayment = ActionTypes.SUBMIT_BOOKING_PAYMENT;

/** The orders whose travellers don't know yet what became of them, or lack what they have bought. */
export default createReducer<Orders>()([], {
  [payment.START]: addSentOrder,
  [payment.SUCCESS]: (orders, { order, result }: OrderAction & { result: OrderResponse }) =>
    applyResult(orders, order, 'paid' in result ? 'paid' : 'refused'),
  [payment.FAIL]: (orders, action: OrderAction & FailedPayment) => {
    const { order, incident } = action;
    if (isPossiblyCharged(action)) return change(orders, order, toUncertainState(incident));
    const isUnheard = !order.isPayment && incident !== undefined && isServerUnavailable(incident);
    return isUnheard
      ? change(orders, order, ACKNOWLEDGED_BY_TRIP)
      : applyResult(orders, order, 'refused');
  },

  [bookingPayment.START]: addSentOrder,
  [bookingPayment.SUCCESS]: (
    orders,
    { order, result }: OrderAction & { result: BookingPurchase },
  ) => applyResult(orders, { ...order, pnrCode: result.pnr, hold: readBookedHold(result) }, 'paid'),
  [bookingPayment.FAIL]: (orders, { order, incident }: OrderAction & { incident?: Incident }) =>
    doubleCharges(incident)
      ? change(orders, order, toUncertainState(incident))
      : applyResult(orders, order, 'refused'),

  [OrderActionTypes.READ]: mergeStoredOrders,
  [OrderActionTypes.UNWATCHED]: (orders, { cartId }: ActionWith<{ cartId: string }>) =>
    orders.some((order) => order.cartId === cartId && isAwaitingResponse(order))
      ? change(orders, { cartId }, IN_BACKGROUND)
      : orders,
  [OrderActionTypes.ANSWERED]: (
    orders,
    {
      order,
      purchase,
      ...answered
    }: ActionWith<{ order: Order & Pick<SentOrder, 'hold'> }> &
      Pick<SentOrder, 'state' | 'pnrCode'> & { purchase?: BookingPurchase },
  ) =>
    change(orders, order, {
      state: answered.state,
      pnrCode: answered.pnrCode,
      // Whoever asks once more gets no more time.
      ...(purchase && { hold: order.hold ?? readBookedHold(purchase) }),
    }),
  [OrderActionTypes.MAILED]: (orders, { order }: OrderAction) =>
    change(orders, order, { email: '' }),
  [OrderActionTypes.REPORTED]: (orders, { order }: OrderAction) =>
    change(orders, order, { isReported: true }),
  [OrderActionTypes.SETTLED]: (orders, { order }: OrderAction) =>
    change(orders, order, { isSettled: true }),
  [OrderActionTypes.TOLD]: (orders, { order }: OrderAction) =>
    change(orders, order, { isTold: true }),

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
