import { createSelector } from 'reselect';

import type { PaymentMethod } from '#/models/booking/BookingPurchaseOrder';
import { PAYMENT_SUMMARY_CLASSES } from '#/models/cart/paymentClasses';
import type { RootState } from '#/store/asyncActions';

interface OfClass {
  _meta?: { class?: string };
}
type Payments = OfClass & { _collection?: readonly OfClass[] };

const METHODS: Readonly<Record<string, PaymentMethod | undefined>> = {
  [PAYMENT_SUMMARY_CLASSES.REMOTE]: 'CASH',
  [PAYMENT_SUMMARY_CLASSES.CREDIT_CARD]: 'CARD',
  [PAYMENT_SUMMARY_CLASSES.UATP]: 'UATP',
};

/** How the new booking was paid: nothing before that, and for the ways that no screen tells apart. */
export const getPurchaseType = createSelector(
  ({ booking }: Pick<RootState, 'booking'>) => booking.purchaseOrder,
  (purchaseOrder): PaymentMethod | undefined => {
    const payments = purchaseOrder?.paymentSummary as Payments | undefined;
    if (payments?._meta?.class === PAYMENT_SUMMARY_CLASSES.FAILED) return 'FAILED';
    return METHODS[payments?._collection?.[0]?._meta?.class ?? ''];
  },
);
