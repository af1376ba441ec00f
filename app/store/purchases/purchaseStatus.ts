import {
  derivePurchaseStatus,
  type PurchaseInfo,
  type PurchaseStatus,
} from '#/models/purchases/purchaseStatus';
import { getMinute, now } from '#/platform/clock';
import type { SentOrder } from '#/models/purchases/order';
import {
  getAllPNRFromTripCollection,
  getPNRUIModelByPNRCode,
} from '#/store/api/reservationSelectors';
import type { RootState } from '#/store/asyncActions';
import { createTimeAwareSelector } from '#/store/trips/createTimeAwareSelector';
import { useTimeAwareSelector } from '#/store/trips/useTimeAwareSelector';

import { findCashPayment } from './cashPayment';

type PurchaseState = Pick<RootState, 'tripsCollection' | 'profile' | 'orders' | 'cashPayments'>;

const getReservationDetails = (
  state: PurchaseState,
  pnrCode: string,
): PurchaseInfo['reservation'] => {
  const pnr = getPNRUIModelByPNRCode(state, pnrCode);
  const listed = state.profile.myTrips.find((trip) => trip.pnrCode === pnrCode);
  const trip = pnr ?? listed;
  if (!trip) return undefined;
  const { hoursToExpire, hoursReadAt } =
    (typeof pnr?.hoursToExpire === 'number' ? pnr : listed) ?? {};
  return {
    status: pnr?.reservationStatus || listed?.pnrStatus || '',
    hoursToExpire,
    hoursReadAt,
    // A getter, because trip cards call this whenever the store changes.
    get isCanceled() {
      return trip.getAllLegs().some((leg) => leg.isCanceled);
    },
  };
};

const STATUS_BY_ORDER_STATE = {
  sent: 'being-paid',
  open: 'being-paid',
  unresolved: 'unresolved',
  paid: 'paid',
  refused: 'refused',
} as const;

const DAY_MS = 24 * 60 * 60_000;

/** The user should call if the airline couldn't be reached for a whole day. */
const getOrderStatus = ({ state, sentAt }: SentOrder) =>
  state === 'open' && now().getTime() - sentAt > DAY_MS
    ? 'unresolved'
    : STATUS_BY_ORDER_STATE[state];

/**
 * Returns the status of the purchase of a trip. Use it wherever the app shows or offers a payment:
 * it combines the order, the reservation, and the time.
 */
export const getPurchaseStatus = (state: PurchaseState, pnrCode: string): PurchaseStatus => {
  const { orders } = state;
  const payment = orders.findLast(
    ({ isPayment, subject, ...order }) =>
      isPayment && subject === pnrCode && order.state !== 'refused',
  );
  return derivePurchaseStatus({
    reservation: getReservationDetails(state, pnrCode),
    booked: orders.find((order) => order.flow === 'BOOKING' && order.pnrCode === pnrCode),
    payment: payment && getOrderStatus(payment),
    hasCashReferences: findCashPayment(state, pnrCode) !== undefined,
  });
};

/** The status of every trip on this device, by reservation code. */
export const getPurchaseStatuses = createTimeAwareSelector(
  [
    ({ tripsCollection }: PurchaseState) => tripsCollection,
    ({ profile }: PurchaseState) => profile,
    ({ orders }: PurchaseState) => orders,
    ({ cashPayments }: PurchaseState) => cashPayments,
    getMinute,
  ],
  (tripsCollection, profile, orders, cashPayments): Readonly<Record<string, PurchaseStatus>> => {
    const state = { tripsCollection, profile, orders, cashPayments };
    return Object.fromEntries(
      getAllPNRFromTripCollection(state).map(({ pnrCode }) => [
        pnrCode,
        getPurchaseStatus(state, pnrCode),
      ]),
    );
  },
);

/** Also updates when a minute begins. */
export const usePurchaseStatus = (pnrCode: string): PurchaseStatus =>
  useTimeAwareSelector((state) => getPurchaseStatus(state, pnrCode));

export const isTripPaid = (state: RootState, pnrCode: string): boolean =>
  getPurchaseStatus(state, pnrCode).kind === 'paid';

/** Payments that have arrived from a shop, as far as the user hasn't been told. */
export const getReceivedCashPayments = (state: RootState) =>
  state.cashPayments.filter(
    ({ pnrCode }) =>
      isTripPaid(state, pnrCode) && !state.orders.some((order) => order.pnrCode === pnrCode),
  );

/**
 * Returns the result of one order. A new booking may be held, and a hold may have been paid for
 * elsewhere since.
 */
export const getOrderPurchaseStatus = (state: RootState, order: SentOrder): PurchaseStatus => {
  const { flow, paysHold, pnrCode } = order;
  if (flow === 'BOOKING' && order.state === 'paid') return getPurchaseStatus(state, pnrCode);
  const status: PurchaseStatus = { kind: getOrderStatus(order) };
  if (!paysHold) return status;
  const tripStatus = getPurchaseStatus(state, pnrCode);
  if (tripStatus.kind === 'paid') return tripStatus;
  const isMoreSpecific = tripStatus.kind !== 'held' && tripStatus.kind !== 'unknown';
  return order.state === 'refused' && isMoreSpecific ? tripStatus : status;
};
