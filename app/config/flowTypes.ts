interface NamedFlow {
  name: string;
}

type MaybeFlow = NamedFlow | null | undefined;

const MANAGE_BOOKING = [
  'MANAGE_BOOKING',
  'MANAGE_BOOKING_BAGGAGE',
  'MANAGE_BOOKING_SEAT',
  'MANAGE_BAGGAGE_FROM_BOOKING',
  'MANAGE_EXTRAS_FROM_BOOKING',
  'MANAGE_FREQUENT_FLYER_NUMBER',
  'MYB_PAYMENT_ON_HOLD',
];

/** The waiting list is part of check-in. */
export const isCheckinFlow = (flow?: MaybeFlow): boolean =>
  flow ? /CHECKIN|WAITING_LIST/.test(flow.name) : false;

export const isManageBooking = (flow?: MaybeFlow): boolean =>
  flow ? MANAGE_BOOKING.includes(flow.name) : false;

export const isBookingFlow = (flow?: MaybeFlow): boolean => flow?.name === 'BOOKING';
