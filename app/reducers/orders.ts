import type { BookingPurchase } from '#/models/booking/PurchaseOrderTransformer';
import type { OrderResponse } from '#/models/cart/orderResponse';
import type { UserProfileSignInResponse } from '#/models/profile/profileResponses';
import { readBookedHold } from '#/models/purchases/bookedHold';
import { getItemName } from '#/models/purchases/itemKey';
import type { Order, SentOrder } from '#/models/purchases/order';
import { type Incident, isServerUnavailable, type PaymentVerdict } from '#/services/incidents';
import { isChargeUncertain } from '#/services/paymentVerdict';

import { ProfileActionTypes } from './actionTypes';
import { ActionTypes } from './asyncActionTypes';
import { type ActionWith, createReducer } from './createReducer';
import { filterStable } from './filterStable';
import { isOwnedByAnotherMember, setLeftBy, type SignOutFields } from './sessionEnd';
import { OrderActionTypes } from './orderActionTypes';

type Orders = SentOrder[];
type OrderAction = ActionWith<{ order: Order }>;
export type OrderAnswered = ActionWith<{
  order: SentOrder;
  verdict: PaymentVerdict;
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

const addSentOrder = (orders: Orders, { order }: OrderAction): Orders => [
  ...orders.filter((former) => !isReplacedBy(order, former)),
  { ...order, state: 'sent', isTold: false, isSettled: false },
];

const STATE_BY_VERDICT = {
  paid: 'paid',
  refused: 'refused',
  notSent: 'refused',
  unknown: 'unresolved',
} as const;

/**
 * Home doesn't show a result that the screen of the order shows. After a restart, it shows that of a
 * new booking if the user had not closed the confirmation.
 */
const applyVerdict = (
  orders: Orders,
  { cartId, pnrCode, flow }: Order,
  verdict: PaymentVerdict,
  purchase?: BookingPurchase,
): Orders => {
  const { state, hold, isTold } = orders.find((order) => order.cartId === cartId) ?? {};
  const hasConfirmation = flow === 'BOOKING' && verdict === 'paid';
  const changes = {
    state: STATE_BY_VERDICT[verdict],
    pnrCode: purchase?.pnr ?? pnrCode,
    isSettled: false,
    isTold: isTold || (state === 'sent' && verdict !== 'unknown' && !hasConfirmation),
    // The deadline of the hold stays the one from the first response.
    ...(purchase && { purchase, hold: hold ?? readBookedHold(purchase) }),
  };
  return change(orders, { cartId }, changes);
};

const mergeStoredOrders = (orders: Orders, { kept }: ActionWith<{ kept: Orders }>): Orders => {
  const added = kept.filter(
    ({ cartId, sentAt }) =>
      !orders.some((order) => order.cartId === cartId && order.sentAt >= sentAt),
  );
  const isCurrent = (order: SentOrder) => !added.some(({ cartId }) => cartId === order.cartId);
  return added.length > 0 ? [...added, ...orders.filter(isCurrent)] : orders;
};

/** State of a free order without a response: the trip is loaded again, and shows the result. */
export const ACKNOWLEDGED_BY_TRIP = { state: 'paid', isTold: true } as const;

export const isResolved = ({ state }: SentOrder): boolean =>
  state === 'paid' || state === 'refused';

/** Payments of other members that may still be charged stay. */
export const removeResultsOfOthers = (orders: Orders, member?: string): Orders =>
  filterStable(orders, (order) => !isOwnedByAnotherMember(order, member) || !isResolved(order));

const applyFailure = (
  orders: Orders,
  { order, incident }: OrderAction & { incident?: Incident },
): Orders => {
  if (!order.isPayment && incident && isServerUnavailable(incident))
    return change(orders, order, ACKNOWLEDGED_BY_TRIP);
  // A request without an incident was canceled before the order was sent.
  const verdict = order.isPayment && incident ? (incident.verdict ?? 'unknown') : 'refused';
  const canBeLookedUp = verdict === 'unknown' && !(incident && isChargeUncertain(incident));
  // The code of a booking that was paid before is still unknown.
  const lacksCode = verdict === 'paid' && order.flow === 'BOOKING';
  return canBeLookedUp || lacksCode
    ? change(orders, order, { state: 'open' })
    : applyVerdict(orders, order, verdict);
};

const payment = ActionTypes.SUBMIT_PAYMENT;
const bookingPayment = ActionTypes.SUBMIT_BOOKING_PAYMENT;

export default createReducer<Orders>()([], {
  [payment.START]: addSentOrder,
  [payment.SUCCESS]: (orders, { order, result }: OrderAction & { result: OrderResponse }) =>
    applyVerdict(orders, order, 'paid' in result ? 'paid' : 'refused'),
  [payment.FAIL]: applyFailure,

  [bookingPayment.START]: addSentOrder,
  [bookingPayment.SUCCESS]: (
    orders,
    { order, result }: OrderAction & { result: BookingPurchase },
  ) => applyVerdict(orders, order, 'paid', result),
  [bookingPayment.FAIL]: applyFailure,

  [OrderActionTypes.MERGE_STORED]: mergeStoredOrders,
  [OrderActionTypes.RESOLVED]: (orders, { order, verdict, purchase }: OrderAnswered) =>
    applyVerdict(orders, order, verdict, purchase),
  [OrderActionTypes.UPDATED]: (
    orders,
    { order, changes }: OrderAction & { changes: Partial<SentOrder> },
  ) => change(orders, order, changes),
  [OrderActionTypes.ACKNOWLEDGED]: (orders, { order }: OrderAction) =>
    change(orders, order, { isTold: true, purchase: undefined }),

  // After a sign-out, only payments that may still be charged stay.
  [ActionTypes.SIGN_OUT_USER_PROFILE.SUCCESS]: (orders, signOut: ActionWith<SignOutFields>) =>
    orders
      .filter((order) => !isResolved(order))
      .map((order) =>
        order.isPayment && order.state === 'sent' ? { ...order, state: 'open' as const } : order,
      )
      .map(setLeftBy(signOut)),
  [ProfileActionTypes.SESSION_ENDED]: (orders, sessionEnd: ActionWith<SignOutFields>) =>
    orders.map(setLeftBy(sessionEnd)),
  [ActionTypes.SIGN_IN_USER_PROFILE.SUCCESS]: (
    orders,
    { result }: ActionWith<{ result: UserProfileSignInResponse }>,
  ) => removeResultsOfOthers(orders, result.userProfile?.ffNumber?.toString()),
});
