import type { BaseModel } from '#/models/base/BaseModel';

import type { PaymentConfirmation } from './confirmations';

const DEFERRAL = 'ThreeDSPurchaseOrderDeferral';

/** What a bank has sent that first wants to know who pays. */
export interface PaymentDeferral {
  class: typeof DEFERRAL;
  [field: string]: unknown;
}

/** What the airline answers to an order of check-in or manage booking: what it has sold, or why nothing. */
export type OrderAnswer<Confirmation = PaymentConfirmation> =
  | { paid: Confirmation }
  | { refusal: 'declined' }
  | { refusal: 'bank-check'; deferral: PaymentDeferral };

export const readOrderAnswer =
  <Confirmation extends PaymentConfirmation>(read: (record: BaseModel) => Confirmation) =>
  (record: BaseModel): OrderAnswer<Confirmation> => {
    if (record.className() === DEFERRAL) {
      return { refusal: 'bank-check', deferral: { ...record.toJson(), class: DEFERRAL } };
    }
    const confirmation = read(record);
    return confirmation.paymentFailed ? { refusal: 'declined' } : { paid: confirmation };
  };
