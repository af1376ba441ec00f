import { workAlone } from '#/platform/other-tabs';
import { doubleCharges } from '#/reducers/doubleCharges';
import type { SentOrder } from '#/reducers/orders';
import { ApiService } from '#/services/ApiService';
import { actionableCodes, getIncidentFromAPI, IncidentCodes } from '#/services/incidents';
import { sendEmailItineraryRequestSilently } from '#/store/api/boardingPassActions';
import { type AppThunk, isFailure, type RootState } from '#/store/asyncActions';
import { writeStore } from '#/store/persistence/writeStore';
import { getLanguage, getStorefront, getUserToken } from '#/store/sessionSelectors';
import { bringBookedTrip } from '#/store/trips/bookedTrip';
import { readChangedTrip } from '#/store/trips/readChangedTrip';

import { orderAnswered, orderMailed, orderSettled, orderTold } from './orderActions';
import { getUnsettledOrders, lacksConfirmation } from './orderSelectors';

/** A cart that was never ordered ends so. */
const GONE: readonly unknown[] = [
  IncidentCodes.CART_EXPIRATION_ERROR,
  IncidentCodes.BOOKING_EXPIRED,
];

const NO_SESSION = 401;

/** The bank has declined the payment, or the trip is no longer what was ordered. */
const REFUSED_FOR_GOOD: readonly unknown[] = [402, 409];

/** Whether the airline has said that it charged nothing. Any other trouble says nothing of the order. */
const isRefusal = (error: unknown): boolean => {
  const incident = getIncidentFromAPI(error);
  const { code, actionable, status } = incident;
  if (status === NO_SESSION || doubleCharges(incident)) return false;
  return (
    actionable === actionableCodes.FIX || REFUSED_FOR_GOOD.includes(status) || GONE.includes(code)
  );
};

/** What was bought with the cart is paid: it has been changed since, and takes no second order for the same. */
const isPaidSince = (error: unknown): boolean =>
  getIncidentFromAPI(error).code === IncidentCodes.CART_PAID;

/** Asks the airline what became of an order. Nothing, when it cannot tell yet. */
const ask =
  (order: SentOrder): AppThunk<Promise<'paid' | 'refused' | undefined>> =>
  async (dispatch, getState) => {
    const state = getState();
    const place = {
      cartId: order.cartId,
      storeCode: getStorefront(state),
      language: getLanguage(state),
      userToken: getUserToken(state),
    };
    try {
      const purchase = order.flow === 'BOOKING' ? await ApiService.askForBooking(place) : undefined;
      const isPaid =
        order.flow === 'BOOKING' || (await ApiService.askWhetherPaid(place, order.flow));
      const outcome = isPaid ? 'paid' : 'refused';
      dispatch(orderAnswered(order, { state: outcome, purchase }));
      return outcome;
    } catch (error) {
      if (order.flow !== 'BOOKING' && isPaidSince(error)) {
        dispatch(orderAnswered(order, { state: 'paid' }));
        return 'paid';
      }
      if (!isRefusal(error)) return undefined;
      // Of what is known to be paid the airline has only forgotten the answer.
      if (order.state === 'open') dispatch(orderAnswered(order, { state: 'refused' }));
      else dispatch(orderTold(order));
      return 'refused';
    }
  };

const sendReceipt =
  (order: SentOrder): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const { email, lastName, pnrCode } = order;
    if (!email) return true;
    const [storefront, language] = [getStorefront(getState()), getLanguage(getState())];
    const answer = await dispatch(
      sendEmailItineraryRequestSilently(storefront, language, email, lastName, pnrCode),
    );
    if (isFailure(answer) && answer.incident.isUnanswered) return false;
    dispatch(orderMailed(order));
    return true;
  };

/** Brings what was bought, and sends its receipt. */
const fetchPurchase =
  (order: SentOrder): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const { flow, pnrCode, lastName, leftBy } = order;
    const [isMailed, isRead] = await Promise.all([
      dispatch(sendReceipt(order)),
      flow === 'BOOKING'
        ? dispatch(bringBookedTrip({ lastName, code: pnrCode, leftBy })).then(
            (trip) => !isFailure(trip),
          )
        : dispatch(readChangedTrip(pnrCode)),
    ]);
    if (!isMailed || !isRead) return false;
    await writeStore();
    dispatch(orderSettled(order));
    return true;
  };

const settle =
  ({ cartId }: SentOrder): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const find = () => getUnsettledOrders(getState()).find((order) => order.cartId === cartId);
    const order = find();
    if (!order) return true;
    const isToBeAsked = order.state === 'open' || lacksConfirmation(order, getState());
    // While another tab of the browser still sends it, the airline may not have it yet.
    const isAnswered =
      !isToBeAsked || Boolean(await workAlone(order.subject, () => dispatch(ask(order))));
    // What is known to be paid comes also when the airline cannot tell of it.
    const paid = find();
    if (paid?.state !== 'paid' || paid.isSettled) return isAnswered;
    return (await dispatch(fetchPurchase(paid))) && isAnswered;
  };

/** By its store. */
const running = new WeakMap<() => RootState, Promise<boolean>>();

const settleAll = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  const tried = new Map<string, boolean>();
  for (;;) {
    const next = getUnsettledOrders(getState()).find(
      ({ cartId, state }) => !tried.has(`${cartId}${state}`),
    );
    if (!next) return [...tried.values()].every(Boolean);
    tried.set(`${next.cartId}${next.state}`, await dispatch(settle(next)));
  }
};

/**
 * Finds out what became of each order that was cut off, and brings what the paid ones have changed, behind
 * whatever is on the screen. Answers whether that has settled all of them.
 */
export const settleOrders = (): AppThunk<Promise<boolean>> => (dispatch, getState) => {
  const known = running.get(getState);
  if (known) return known;
  const run = dispatch(settleAll()).finally(() => running.delete(getState));
  running.set(getState, run);
  return run;
};
