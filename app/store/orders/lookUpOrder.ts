import type { BookingPurchase } from '#/models/booking/PurchaseOrderTransformer';
import { OPERATION_TYPES } from '#/models/cart/operationTypes';
import { getOwnedItemKeys } from '#/models/cart/purchasedItemKeys';
import { getItemName } from '#/models/purchases/itemKey';
import { foldName } from '#/models/trips/accentFolding';
import { isPaidPNR } from '#/models/trips/onHold';
import { now } from '#/platform/clock';
import type { Order, SentOrder } from '#/reducers/orders';
import { ApiService } from '#/services/ApiService';
import { getAuthHeaderForTicket } from '#/services/headers';
import { getIncidentFromAPI, isNotFound } from '#/services/incidents';
import type { OrderTraces, PaymentEvidence } from '#/services/paymentVerdict';
import type { RootState } from '#/store/asyncActions';
import { getLanguage, getStorefront, getUserToken } from '#/store/sessionSelectors';

type OrderToLookUp = Order & Partial<Pick<SentOrder, 'state'>>;

/** What is known of a new booking: its confirmation, or at least its code. */
interface FoundBooking {
  purchase?: BookingPurchase;
  pnrCode?: string;
}

type OrderLookup = PaymentEvidence & FoundBooking;
type Findings = (Omit<OrderTraces, 'age'> | { failure: unknown }) & FoundBooking;

/** Looks for a trip of the member with the same flights and travelers that wasn't there before the order. */
const findInMemberTrips = async (
  { subject, things = [], knownTrips, state: orderState }: OrderToLookUp,
  state: RootState,
): Promise<Findings> => {
  const userToken = getUserToken(state);
  if (!userToken || !knownTrips || orderState === 'paid') return { orderedCount: 0, foundCount: 0 };
  const { userProfile } = await ApiService.retrieveUserProfileMyTrips(userToken);
  const [, ...legCodes] = subject.split(',');
  const trip = userProfile.myTrips.getAllPNR().find(
    ({ pnrCode, lastName, legs }) =>
      !knownTrips.includes(pnrCode) &&
      legs
        .getAllLegs()
        .map(({ legCode }) => legCode)
        .join() === legCodes.join() &&
      things.some((traveler) => getItemName(traveler).endsWith(foldName(lastName ?? ''))),
  );
  return { pnrCode: trip?.pnrCode, orderedCount: 1, foundCount: trip ? 1 : 0, canBeHidden: true };
};

const lookUpBooking = async (order: OrderToLookUp, state: RootState): Promise<Findings> => {
  const [storefront, language] = [getStorefront(state), getLanguage(state)];
  const found = await ApiService.fetchBookingOrderStatus(storefront, language, order.cartId);
  if (!found) return findInMemberTrips(order, state);
  const { status, purchase, refusal } = found;
  if (refusal) return { failure: refusal };
  const foundCount = purchase ? 1 : 0;
  return { purchase, orderedCount: 1, foundCount, canBeHidden: status !== 'UNKNOWN' };
};

const lookUpTrip = async (
  { lastName, pnrCode, paysHold, things = [] }: OrderToLookUp,
  state: RootState,
): Promise<Findings> => {
  const found = await ApiService.getPNR(
    getStorefront(state),
    lastName,
    OPERATION_TYPES.CHECKIN,
    getAuthHeaderForTicket(pnrCode, lastName),
  ).catch((failure: unknown) => {
    if (!isNotFound(getIncidentFromAPI(failure))) throw failure;
    return undefined;
  });
  const trip = found?.getAllPNR()[0];
  if (paysHold) {
    // The airline removes a trip that nobody has paid for in time.
    const isRemoved = !found;
    const foundCount = trip && isPaidPNR(trip.reservationStatus) ? 1 : 0;
    return { orderedCount: 1, foundCount, canBeHidden: !trip && !isRemoved };
  }
  const owned = (trip?.carts.getAllCarts() ?? [])
    .flatMap((cart) => cart.getAllTravelers().toArray())
    .flatMap(getOwnedItemKeys);
  const foundCount = things.filter((thing) => owned.includes(thing)).length;
  return { orderedCount: things.length, foundCount, canBeHidden: !trip };
};

/** Asks the airline about an order, without ordering anything. Returns undefined if the airline can't be reached. */
export const lookUpOrder = async (
  order: OrderToLookUp,
  state: RootState,
): Promise<OrderLookup | undefined> => {
  const age = now().getTime() - order.sentAt;
  try {
    const found = await (order.flow === 'BOOKING' ? lookUpBooking : lookUpTrip)(order, state);
    if ('failure' in found) return found;
    // The airline has received this order, and didn't know whether the bank has charged it.
    const canBeHidden = found.canBeHidden || order.state === 'unresolved';
    return { ...found, age, canBeHidden };
  } catch {
    return undefined;
  }
};
