import {
  type BookingPurchase,
  PurchaseOrderTransformer,
} from '#/models/booking/PurchaseOrderTransformer';

import { ApiVersionEnum, ServiceTypeEnum } from '../apiEnums';
import { isRecord } from '../http';
import { type ApiFailure, IncidentCodes, NEVER_SENT } from '../incidents';
import { RavlinManager } from '../ravlin/RavlinManager';

/** What the airline says became of an order. */
type BookingOrderStatus =
  | { purchase: BookingPurchase }
  | { rejection: ApiFailure }
  /** It is at work on it, or waits for the bank. */
  | 'open'
  /** This airline can't be asked, or doesn't say which trip it is. */
  | 'untold';

const isUnknownRoute = (failure: unknown): boolean =>
  isRecord(failure) && failure.code === IncidentCodes.ROUTE_NOT_FOUND;

/**
 * Asks what became of the order of a new booking. This orders nothing. An airline that can be asked names the endpoint in
 * its root document.
 */
export const fetchBookingOrderStatus = (
  storeCode: string,
  language: string,
  cartId: string,
): Promise<BookingOrderStatus> =>
  RavlinManager.get<BookingOrderStatus>(
    ApiVersionEnum.V2,
    ServiceTypeEnum.BOOKING,
    'purchaseOrderStatus',
    { params: { cartId, storeCode, posCode: 'BOOKING-MOBILE', language } },
    (record) => {
      const [order, refusal] = [record.record('order'), record.record('refusal')];
      if (order && !order.get('pnr')) return 'untold';
      if (order) return { purchase: PurchaseOrderTransformer.fromAPIModel(order) };
      if (refusal) return { rejection: refusal.toJson<ApiFailure>() };
      return record.get('status') === 'UNKNOWN' ? { rejection: NEVER_SENT } : 'open';
    },
  ).catch((failure: unknown) => {
    if (isUnknownRoute(failure)) return 'untold';
    throw failure;
  });
