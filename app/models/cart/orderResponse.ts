import type { BaseModel } from '#/models/base/BaseModel';

import type { PaymentConfirmation } from './confirmations';

const DEFERRAL = 'ThreeDSPurchaseOrderDeferral';

/** What a bank has sent that first wants to know who pays. */
export interface PaymentDeferral {
  class: typeof DEFERRAL;
  [field: string]: unknown;
}

/** What the airline answers to an order of check-in or manage booking: what it has sold, or why nothing. */
export type OrderResponse<Confirmation = PaymentConfirmation> =
  | { paid: Confirmation }
  | { rejectionReason: 'declined' }
  | { rejectionReason: 'bank-check'; deferral: PaymentDeferral };

export const createOrderResponseReader =
  <Confirmation extends PaymentConfirmation>(read: (record: BaseModel) => Confirmation) =>
  (record: BaseModel): OrderResponse<Confirmation> => {
    if (record.className() === DEFERRAL) {
      return { rejectionReason: 'bank-check', deferral: { ...record.toJson(), class: DEFERRAL } };
    }
    const confirmation = read(record);
    return confirmation.paymentFailed ? { rejectionReason: 'declined' } : { paid: confirmation };
  };
