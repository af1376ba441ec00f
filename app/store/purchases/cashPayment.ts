import type { CashPayment } from '#/models/booking/paymentSummary';
import { getPNRUIModelByPNRCode } from '#/store/api/reservationSelectors';
import type { RootState } from '#/store/asyncActions';

/** How a trip is to be paid in a shop. Whoever has just booked it knows that before the trip has come. */
export const findCashPayment = (
  state: Pick<RootState, 'tripsCollection' | 'cashPayments'>,
  pnrCode: string,
): CashPayment | undefined =>
  getPNRUIModelByPNRCode(state, pnrCode)?.cashPayment ??
  state.cashPayments.find((payment) => payment.pnrCode === pnrCode);
