import type { BookingPurchase } from '#/models/booking/PurchaseOrderTransformer';
import { OPERATION_TYPES } from '#/models/cart/operationTypes';
import { getOwnedItemKeys } from '#/models/cart/purchasedItemKeys';
import { isPaidPNR } from '#/models/trips/onHold';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { getDeviceTime } from '#/platform/clock';
import type { Order } from '#/reducers/orders';
import { ApiService } from '#/services/ApiService';
import { getAuthHeaderForTicket } from '#/services/headers';
import { getIncidentFromAPI, isNotFound, NEVER_SENT } from '#/services/incidents';
import type { RootState } from '#/store/asyncActions';
import { getLanguage, getStorefront } from '#/store/sessionSelectors';

import { POSSIBLY_CHARGED } from './sendOrder';

// What became of an order whose answer was lost. Each answers nothing while that is not known, and rejects with why nothing
// was bought. Neither orders anything.

const returnUndefined = () => undefined;

/** Asks the airline, where it can be asked. */
export const fetchBookingPurchase = async (
  { cartId }: Pick<Order, 'cartId'>,
  state: RootState,
): Promise<BookingPurchase | undefined> => {
  const [storefront, language] = [getStorefront(state), getLanguage(state)];
  const news = await ApiService.fetchBookingOrderStatus(storefront, language, cartId).catch(
    returnUndefined,
  );
  if (news === undefined || news === 'open') return undefined;
  if (news === 'untold') throw POSSIBLY_CHARGED;
  if ('rejection' in news) throw news.rejection;
  return news.purchase;
};

/** In milliseconds. Nobody works on a payment any longer: what a trip lacks by then was not bought. */
const MAX_PAYMENT_DURATION_MS = 3 * 60_000;

const hasOrderedItems = (trip: PNRUIModel, { paysHold, things = [] }: Order): boolean => {
  if (paysHold) return isPaidPNR(trip.reservationStatus);
  const owned = trip.carts
    .getAllCarts()
    .flatMap((cart) => cart.getAllTravelers().toArray())
    .flatMap(getOwnedItemKeys);
  return things.some((thing) => owned.includes(thing));
};

/** Reads the trip anew: what was bought stands there. */
export const findPurchaseInTrip = async (
  order: Order,
  state: RootState,
): Promise<true | undefined> => {
  const { lastName, pnrCode, sentAt } = order;
  const askedAt = getDeviceTime();
  const found = await ApiService.getPNR(
    getStorefront(state),
    lastName,
    OPERATION_TYPES.CHECKIN,
    getAuthHeaderForTicket(pnrCode, lastName),
  ).catch((failure: unknown) => {
    // Its time is over, and nobody has paid it.
    if (order.paysHold && isNotFound(getIncidentFromAPI(failure))) throw NEVER_SENT;
    return undefined;
  });
  const [trip] = found?.getAllPNR() ?? [];
  if (!trip) return undefined;
  if (hasOrderedItems(trip, order)) return true;
  if (askedAt - sentAt > MAX_PAYMENT_DURATION_MS) throw NEVER_SENT;
  return undefined;
};
