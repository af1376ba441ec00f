import { workAlone } from '#/platform/other-tabs';
import { doubleCharges } from '#/reducers/doubleCharges';
import type { SentOrder } from '#/reducers/orders';
import { getIncidentFromAPI } from '#/services/incidents';
import { sendEmailItineraryRequestSilently } from '#/store/api/boardingPassActions';
import { type AppThunk, isFailure, type RootState } from '#/store/asyncActions';
import { writeStore } from '#/store/persistence/writeStore';
import { getLanguage, getStorefront } from '#/store/sessionSelectors';
import { bringBookedTrip } from '#/store/trips/bookedTrip';
import { readChangedTrip } from '#/store/trips/readChangedTrip';

import { findBooking, findOnTrip } from './findOrder';
import { orderAnswered, orderMailed, orderSettled } from './orderActions';
import { getUnsettledOrders, isInDoubt, lacksConfirmation } from './orderSelectors';

/** Finds out what became of an order. Answers whether that is known. */
const findOut =
  (order: SentOrder): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const isBooking = order.flow === 'BOOKING';
    try {
      const found = await (isBooking ? findBooking : findOnTrip)(order, getState());
      if (!found) return false;
      dispatch(
        orderAnswered(order, { state: 'paid', purchase: found === true ? undefined : found }),
      );
      return true;
    } catch (failure) {
      // What is known to be paid stays so: only its confirmation is lost.
      if (!isInDoubt(order)) return true;
      // What the airline itself has doubts about may have been charged, though the trip lacks it.
      const isDoubted = !isBooking && order.state === 'unresolved';
      const isUnclear = isDoubted || doubleCharges(getIncidentFromAPI(failure));
      const state = isUnclear ? 'unresolved' : 'refused';
      if (order.state !== state) dispatch(orderAnswered(order, { state }));
      return !isUnclear;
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
    const isKnown = !isInDoubt(order) && !lacksConfirmation(order, getState());
    // While another tab of the browser still sends it, the airline may not have it yet.
    const isAnswered =
      isKnown || (await workAlone(order.subject, () => dispatch(findOut(order)))) === true;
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
