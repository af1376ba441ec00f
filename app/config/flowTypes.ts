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

/** These end with a check-in. All others only buy, also where they change a cart of check-in. */
const CHECKIN_SUBMITTING_FLOWS = ['CHECKIN', 'SKYTEAM_CHECKIN', 'WAITING_LIST'];

export const canSubmitCheckin = ({ name }: NamedFlow): boolean =>
  CHECKIN_SUBMITTING_FLOWS.includes(name);

/** The waiting list is part of check-in. */
export const isCheckinFlow = (flow?: MaybeFlow): boolean =>
  flow ? /CHECKIN|WAITING_LIST/.test(flow.name) : false;

export const isManageBooking = (flow?: MaybeFlow): boolean =>
  flow ? MANAGE_BOOKING.includes(flow.name) : false;

/** It sells one thing more, right after a booking, and has no steps before and after. */
export const isPostBookingFlow = ({ name }: NamedFlow): boolean => name.endsWith('_FROM_BOOKING');

export const isBookingFlow = (flow?: MaybeFlow): boolean => flow?.name === 'BOOKING';
