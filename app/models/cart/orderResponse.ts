import type { BaseModel } from '#/models/base/BaseModel';

import type { PaymentConfirmation } from './confirmations';

const DEFERRAL = 'ThreeDSPurchaseOrderDeferral';

export interface PaymentDeferral {
  class: typeof DEFERRAL;
  [field: string]: unknown;
}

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
