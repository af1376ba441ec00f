import type { BaseModel } from '#/models/base/BaseModel';
import {
  type BookingPurchase,
  PurchaseOrderTransformer,
} from '#/models/booking/PurchaseOrderTransformer';
import type { PaymentConfirmation } from '#/models/cart/confirmations';
import { readOrderAnswer } from '#/models/cart/orderAnswer';
import { readCheckInConfirmation, readManageConfirmation } from '#/models/cart/readConfirmation';

import { ApiVersionEnum, ServiceTypeEnum } from '../apiEnums';
import { PAYMENT_TIME_LIMIT } from '../http';
import { RavlinManager } from '../ravlin/RavlinManager';
import { getDataEditionHeaders } from './memberHeaders';

const { V2 } = ApiVersionEnum;
const { BOOKING, GLOBAL } = ServiceTypeEnum;

/** Without a payment, an order that the airline has already is answered anew, and any other is refused. */
const question = (cartId: string) => ({
  _meta: { class: 'PurchaseOrder' },
  cartId,
  paymentInfo: { _meta: { class: 'PaymentRequestCollection' }, _collection: [] },
  retryCount: 1,
});

interface Place {
  cartId: string;
  storeCode: string;
  language: string;
  userToken?: string;
}

const options = ({ storeCode, language, userToken }: Place, posCode: string) => ({
  params: { storeCode, posCode, language },
  headers: getDataEditionHeaders(userToken),
  // The bank may still be thinking.
  timeLimit: PAYMENT_TIME_LIMIT,
});

/** Asks what became of the order of a new booking. */
export const askForBooking = (place: Place): Promise<BookingPurchase> =>
  RavlinManager.post(
    V2,
    BOOKING,
    'purchaseOrder',
    options(place, 'BOOKING-MOBILE'),
    question(place.cartId),
    PurchaseOrderTransformer.fromAPIModel,
  );

const wasPaid = (read: (record: BaseModel) => PaymentConfirmation) => (record: BaseModel) =>
  'paid' in readOrderAnswer(read)(record);

/** Asks whether an order of check-in or manage booking was paid. */
export const askWhetherPaid = (place: Place, flow: 'WCI' | 'MYB'): Promise<boolean> =>
  flow === 'WCI'
    ? RavlinManager.post(
        V2,
        GLOBAL,
        'checkinPurchaseOrder',
        options(place, 'CHECKIN-MOBILE'),
        question(place.cartId),
        wasPaid(readCheckInConfirmation),
      )
    : RavlinManager.post(
        V2,
        GLOBAL,
        'managePurchaseOrder',
        options(place, 'MYB-MOBILE'),
        question(place.cartId),
        wasPaid(readManageConfirmation),
      );
