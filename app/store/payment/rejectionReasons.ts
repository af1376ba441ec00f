// These functions return why nothing was charged, if the payment screen explains it. The error
// overlay shows all other errors.
import { type Incident, IncidentCodes } from '#/services/incidents';
import { isCardDeclined } from '#/services/paymentVerdict';

import type { PaymentRejectionReason } from './payable';

type Reasons = Readonly<Record<string, PaymentRejectionReason | undefined>>;

const CART_REASONS: Reasons = {
  [IncidentCodes.CART_EXPIRATION_ERROR]: 'cart-expired',
  [IncidentCodes.PRICE_CHANGED]: 'price-changed',
  [IncidentCodes.SEAT_TAKEN]: 'items-lost',
};

const BOOKING_REASONS: Reasons = {
  11333801: 'reservation-cancelled',
  11333802: 'payment-not-completed',
  11333803: 'declined-and-cancelled',
};

/** The cart has expired or changed. An order that costs nothing has no other reason. */
export const getCartRejection = ({ code }: Incident) => CART_REASONS[code];

export const getPaymentRejection = (incident: Incident) =>
  getCartRejection(incident) ??
  (incident.isUnsent ? 'unsent' : isCardDeclined(incident) ? 'declined' : undefined);

export const getBookingRejection = (incident: Incident) =>
  BOOKING_REASONS[incident.code] ?? getPaymentRejection(incident);
