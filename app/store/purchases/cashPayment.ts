import type { CashPayment } from '#/models/booking/paymentSummary';
import { getPNRUIModelByPNRCode } from '#/store/api/reservationSelectors';
import type { RootState } from '#/store/asyncActions';

/**
 * Returns how to pay for a trip in a shop. After a new booking this is known before the trip is
 * loaded.
 */
export const findCashPayment = (
  state: Pick<RootState, 'tripsCollection' | 'cashPayments'>,
  pnrCode: string,
): CashPayment | undefined =>
  getPNRUIModelByPNRCode(state, pnrCode)?.cashPayment ??
  state.cashPayments.find((payment) => payment.pnrCode === pnrCode);
