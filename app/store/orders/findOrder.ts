import type { BookingPurchase } from '#/models/booking/PurchaseOrderTransformer';
import { OPERATION_TYPES } from '#/models/cart/operationTypes';
import { listOwned } from '#/models/cart/ownedThings';
import { isPaidPNR } from '#/models/trips/onHold';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { getDeviceTime } from '#/platform/clock';
import type { Order } from '#/reducers/orders';
import { ApiService } from '#/services/ApiService';
import { getAuthHeaderForTicket } from '#/services/headers';
import { getIncidentFromAPI, isNotFound, NEVER_SENT } from '#/services/incidents';
import type { RootState } from '#/store/asyncActions';
import { getLanguage, getStorefront } from '#/store/sessionSelectors';

import { PERHAPS_CHARGED } from './sendOrder';

// What became of an order whose answer was lost. Each answers nothing while that is not known, and rejects with why nothing
// was bought. Neither orders anything.

const unknown = () => undefined;

/** Asks the airline, where it can be asked. */
export const findBooking = async (
  { cartId }: Pick<Order, 'cartId'>,
  state: RootState,
): Promise<BookingPurchase | undefined> => {
  const [storefront, language] = [getStorefront(state), getLanguage(state)];
  const news = await ApiService.readBookingOrder(storefront, language, cartId).catch(unknown);
  if (news === undefined || news === 'open') return undefined;
  if (news === 'untold') throw PERHAPS_CHARGED;
  if ('refusal' in news) throw news.refusal;
  return news.purchase;
};

/** In milliseconds. Nobody works on a payment any longer: what a trip lacks by then was not bought. */
const LONGEST_PAYMENT = 3 * 60_000;

const hasBought = (trip: PNRUIModel, { paysHold, things = [] }: Order): boolean => {
  if (paysHold) return isPaidPNR(trip.reservationStatus);
  const owned = trip.carts
    .getAllCarts()
    .flatMap((cart) => cart.getAllTravelers().toArray())
    .flatMap(listOwned);
  return things.some((thing) => owned.includes(thing));
};

/** Reads the trip anew: what was bought stands there. */
export const findOnTrip = async (order: Order, state: RootState): Promise<true | undefined> => {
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
  if (hasBought(trip, order)) return true;
  if (askedAt - sentAt > LONGEST_PAYMENT) throw NEVER_SENT;
  return undefined;
};
