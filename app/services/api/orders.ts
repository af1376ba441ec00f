import {
  type BookingPurchase,
  PurchaseOrderTransformer,
} from '#/models/booking/PurchaseOrderTransformer';
import { OPERATION_TYPES } from '#/models/cart/operationTypes';
import { getOwnedItemKeys } from '#/models/cart/purchasedItemKeys';
import { getItemName } from '#/models/purchases/itemKey';
import type { Order, SentOrder } from '#/models/purchases/order';
import { foldName } from '#/models/trips/accentFolding';
import { hasReservationEnded, isPaidPNR } from '#/models/trips/onHold';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { now } from '#/platform/clock';

import { ApiVersionEnum, ServiceTypeEnum } from '../apiEnums';
import { getAuthHeaderForTicket } from '../headers';
import { getIncidentFromAPI, IncidentCodes, isNotFound } from '../incidents';
import type { OrderTraces, PaymentEvidence } from '../paymentVerdict';
import { RavlinManager } from '../ravlin/RavlinManager';
import { retrieveUserProfileMyTrips } from './memberRecords';
import { getPNR } from './reservations';

type StoredOrder = Order & Partial<Pick<SentOrder, 'state'>>;

interface Session {
  storefront: string;
  language: string;
  userToken?: string | null;
}

interface FoundPurchase {
  purchase?: BookingPurchase;
  pnrCode?: string;
  /** The trip that the order has changed. */
  trip?: PNRUIModel;
}

type Findings = (Omit<OrderTraces, 'age'> | { failure: unknown }) & FoundPurchase;

/** Looks for a trip of the member with the same flights and travelers that wasn't there before the order. */
const findInMemberTrips = async (
  { subject, things = [], knownTrips, state }: StoredOrder,
  { userToken }: Session,
): Promise<Findings> => {
  if (!userToken || !knownTrips || state === 'paid') return { orderedCount: 0, foundCount: 0 };
  const { userProfile } = await retrieveUserProfileMyTrips(userToken);
  const [, ...legCodes] = subject.split(',');
  const trip = userProfile.myTrips
    .getAllPNR()
    .find(
      ({ pnrCode, lastName, legs }) =>
        !knownTrips.includes(pnrCode) &&
        String(legs.getAllLegs().map(({ legCode }) => legCode)) === String(legCodes) &&
        things.some((traveler) => getItemName(traveler).endsWith(foldName(lastName ?? ''))),
    );
  return { pnrCode: trip?.pnrCode, orderedCount: 1, foundCount: trip ? 1 : 0, canBeHidden: true };
};

/** Most airlines have no endpoint for the status of a new booking's order. */
const hasNoEndpoint = (failure: unknown): boolean => {
  const { code, status } = getIncidentFromAPI(failure);
  return code === IncidentCodes.ROUTE_NOT_FOUND || status === 404;
};

const lookUpBooking = (order: StoredOrder, session: Session): Promise<Findings> =>
  RavlinManager.get<Findings>(
    ApiVersionEnum.V2,
    ServiceTypeEnum.BOOKING,
    'purchaseOrderStatus',
    {
      params: {
        cartId: order.cartId,
        storeCode: session.storefront,
        posCode: 'BOOKING-MOBILE',
        language: session.language,
      },
    },
    (record) => {
      const refusal = record.record('refusal');
      if (refusal) return { failure: refusal.toJson() };
      const purchase = record.record('order');
      return purchase?.get('pnr')
        ? {
            purchase: PurchaseOrderTransformer.fromAPIModel(purchase),
            orderedCount: 1,
            foundCount: 1,
          }
        : { orderedCount: 1, foundCount: 0, canBeHidden: record.get('status') !== 'UNKNOWN' };
    },
  ).catch((failure: unknown) => {
    if (hasNoEndpoint(failure)) return findInMemberTrips(order, session);
    throw failure;
  });

const lookUpTrip = async (
  { lastName, pnrCode, paysHold, things = [] }: StoredOrder,
  { storefront }: Session,
): Promise<Findings> => {
  const header = getAuthHeaderForTicket(pnrCode, lastName);
  const found = await getPNR(storefront, lastName, OPERATION_TYPES.CHECKIN, header).catch(
    (failure: unknown) => {
      if (!isNotFound(getIncidentFromAPI(failure))) throw failure;
      return undefined;
    },
  );
  const trip = found?.getAllPNR()[0];
  if (paysHold) {
    // The airline removes a trip that was not paid for in time.
    const isRemoved = !found;
    const status = trip?.reservationStatus;
    const canBeHidden = trip ? hasReservationEnded(status) : !isRemoved;
    const foundCount = trip && !canBeHidden && isPaidPNR(status) ? 1 : 0;
    return { trip, orderedCount: 1, foundCount, canBeHidden };
  }
  const owned = (trip?.carts.getAllCarts() ?? [])
    .flatMap((cart) => cart.getAllTravelers().toArray())
    .flatMap(getOwnedItemKeys);
  const foundCount = things.filter((thing) => owned.includes(thing)).length;
  return { trip, orderedCount: things.length, foundCount, canBeHidden: !trip };
};

/** Asks the airline about an order, without ordering anything. Returns undefined if the airline can't be reached. */
export const lookUpOrder = async (
  order: StoredOrder,
  session: Session,
): Promise<(PaymentEvidence & FoundPurchase & { age: number }) | undefined> => {
  const age = now().getTime() - order.sentAt;
  try {
    const found = await (order.flow === 'BOOKING' ? lookUpBooking : lookUpTrip)(order, session);
    if ('failure' in found) return { ...found, age };
    // The airline has received an unresolved order, and didn't know whether the bank has charged it.
    return { ...found, age, canBeHidden: found.canBeHidden || order.state === 'unresolved' };
  } catch {
    return undefined;
  }
};
