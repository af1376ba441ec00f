import { runWithTabLock } from '#/platform/other-tabs';
import type { SentOrder } from '#/models/purchases/order';
import { getHoldExpiry, hasReservationEnded, isPaidPNR } from '#/models/trips/onHold';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { now } from '#/platform/clock';
import { getPaymentVerdict, MAX_PAYMENT_DURATION_MS } from '#/services/paymentVerdict';
import { sendEmailItineraryRequestSilently } from '#/store/api/boardingPassActions';
import { type AppThunk, isFailure, type RootState } from '#/store/asyncActions';
import { flushPersistedState } from '#/store/persistence/storeWriter';
import { getLanguage, getStorefront } from '#/store/sessionSelectors';
import { fetchBookedTrip } from '#/store/trips/fetchBookedTrip';
import { refreshTripAfterPurchase } from '#/store/trips/refreshTripAfterPurchase';
import { getPNRUIModelByPNRCode } from '#/store/trips/reservationSelectors';
import { markAsHold } from '#/store/trips/tripCollectionActions';

import { orderResolved, orderUpdated } from './orderActions';
import { canBeAskedAgain, lookUpOrder } from './sendOrder';
import { getOrdersToReconcile, isPaymentUncertain } from './orderSelectors';

const resolveOrder =
  (order: SentOrder): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const found = await lookUpOrder(order, getState());
    if (!found) return false;
    const verdict = getPaymentVerdict(found);
    const isOverdue = found.age > MAX_PAYMENT_DURATION_MS;
    const isGivenUp = order.state === 'open' && (isOverdue || !canBeAskedAgain(found));
    if (verdict !== 'unknown' || isGivenUp) dispatch(orderResolved(order, verdict, found));
    return verdict !== 'unknown';
  };

const sendReceipt =
  (order: SentOrder): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const { email, lastName, pnrCode } = order;
    if (!email) return true;
    const [storefront, language] = [getStorefront(getState()), getLanguage(getState())];
    const response = await dispatch(
      sendEmailItineraryRequestSilently({
        storefront,
        language,
        email,
        lastName,
        reservation: pnrCode,
      }),
    );
    if (isFailure(response) && response.incident.hasNoResponse) return false;
    dispatch(orderUpdated(order, { email: '' }));
    return true;
  };

const loadBookedTrip =
  ({ pnrCode, lastName, leftBy, hold }: SentOrder): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const trip = await dispatch(fetchBookedTrip({ lastName, code: pnrCode, leftBy }));
    if (isFailure(trip)) return false;
    const status = trip?.reservationStatus;
    if (trip && hold && (!status || hasReservationEnded(status))) dispatch(markAsHold(trip));
    return true;
  };

/**
 * Until the airline has recorded the payment of a hold, only the order says that it is paid. If the
 * hold ends all the same, the airline decides.
 */
const isStillHeld = (trip: PNRUIModel | null): boolean =>
  trip !== null &&
  !isPaidPNR(trip.reservationStatus) &&
  (getHoldExpiry(trip)?.until ?? Infinity) > now().getTime();

const syncPurchase =
  (order: SentOrder): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const [isReceiptSent, isTripLoaded] = await Promise.all([
      dispatch(sendReceipt(order)),
      dispatch(
        order.flow === 'BOOKING' ? loadBookedTrip(order) : refreshTripAfterPurchase(order.pnrCode),
      ),
    ]);
    if (!isReceiptSent || !isTripLoaded) return false;
    if (order.paysHold && isStillHeld(getPNRUIModelByPNRCode(getState(), order.pnrCode)))
      return false;
    await flushPersistedState();
    dispatch(orderUpdated(order, { isSettled: true }));
    return true;
  };

const reconcileOrder =
  (order: SentOrder): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    // Skip an order that another tab is still sending: the airline may not have it yet.
    const isResolved =
      !isPaymentUncertain(order) ||
      (await runWithTabLock(order.subject, () => dispatch(resolveOrder(order)))) === true;
    const paid = getOrdersToReconcile(getState()).find(({ cartId }) => cartId === order.cartId);
    if (paid?.state !== 'paid') return isResolved;
    return (await dispatch(syncPurchase(paid))) && isResolved;
  };

/** One run per store, so that parallel calls share it. */
const activeRuns = new WeakMap<() => RootState, Promise<boolean>>();

const reconcileAll = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  const tried = new Map<string, boolean>();
  for (;;) {
    const next = getOrdersToReconcile(getState()).find(
      ({ cartId, state }) => !tried.has(`${cartId}${state}`),
    );
    if (!next) return [...tried.values()].every(Boolean);
    tried.set(`${next.cartId}${next.state}`, await dispatch(reconcileOrder(next)));
  }
};

/**
 * Finds out whether interrupted orders were charged, and loads what was bought. Returns true if
 * nothing is left to do.
 */
export const reconcileOrders = (): AppThunk<Promise<boolean>> => (dispatch, getState) => {
  const activeRun = activeRuns.get(getState);
  if (activeRun) return activeRun;
  const run = dispatch(reconcileAll()).finally(() => activeRuns.delete(getState));
  activeRuns.set(getState, run);
  return run;
};
