import {
  type BookingPurchase,
  PurchaseOrderTransformer,
} from '#/models/booking/PurchaseOrderTransformer';

import { ApiVersionEnum, ServiceTypeEnum } from '../apiEnums';
import { isRecord } from '../http';
import { type ApiFailure, IncidentCodes } from '../incidents';
import { RavlinManager } from '../ravlin/RavlinManager';

/** What the airline says of the order of a new booking. */
interface BookingOrderStatus {
  status: 'CONFIRMED' | 'REFUSED' | 'OPEN' | 'UNKNOWN';
  purchase?: BookingPurchase;
  refusal?: ApiFailure;
}

const hasNoEndpoint = (failure: unknown): boolean =>
  isRecord(failure) &&
  (failure.code === IncidentCodes.ROUTE_NOT_FOUND || failure.responseStatus === 404);

/** Asks for the status of the order of a new booking. Returns undefined if this airline has no endpoint for it. */
export const fetchBookingOrderStatus = (
  storeCode: string,
  language: string,
  cartId: string,
): Promise<BookingOrderStatus | undefined> =>
  RavlinManager.get<BookingOrderStatus | undefined>(
    ApiVersionEnum.V2,
    ServiceTypeEnum.BOOKING,
    'purchaseOrderStatus',
    { params: { cartId, storeCode, posCode: 'BOOKING-MOBILE', language } },
    (record) => {
      const [order, refusal] = [record.record('order'), record.record('refusal')];
      if (order?.get('pnr')) {
        return { status: 'CONFIRMED', purchase: PurchaseOrderTransformer.fromAPIModel(order) };
      }
      if (refusal) return { status: 'REFUSED', refusal: refusal.toJson<ApiFailure>() };
      return { status: record.get('status') === 'UNKNOWN' ? 'UNKNOWN' : 'OPEN' };
    },
  ).catch((failure: unknown) => {
    if (hasNoEndpoint(failure)) return undefined;
    throw failure;
  });
