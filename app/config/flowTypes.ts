interface NamedFlow {
  name: string;
}

type MaybeFlow = NamedFlow | null | undefined;

const MANAGE_BOOKING_FLOWS = [
  'MANAGE_BOOKING',
  'MANAGE_BOOKING_BAGGAGE',
  'MANAGE_BOOKING_SEAT',
  'MANAGE_BAGGAGE_FROM_BOOKING',
  'MANAGE_EXTRAS_FROM_BOOKING',
  'MANAGE_FREQUENT_FLYER_NUMBER',
  'MYB_PAYMENT_ON_HOLD',
];

/**
 * Only these flows end with a check-in. The others sell something, even if they change a check-in
 * cart.
 */
const CHECKIN_SUBMITTING_FLOWS = ['CHECKIN', 'SKYTEAM_CHECKIN', 'WAITING_LIST'];

export const canSubmitCheckin = ({ name }: NamedFlow): boolean =>
  CHECKIN_SUBMITTING_FLOWS.includes(name);

export const isCheckinFlow = (flow?: MaybeFlow): boolean =>
  flow ? /CHECKIN|WAITING_LIST/.test(flow.name) : false;

export const isManageBooking = (flow?: MaybeFlow): boolean =>
  flow ? MANAGE_BOOKING_FLOWS.includes(flow.name) : false;

export const isComingFromBookingFlow = (flow?: MaybeFlow): boolean =>
  flow?.name.endsWith('_FROM_BOOKING') ?? false;

export const isBookingFlow = (flow?: MaybeFlow): boolean => flow?.name === 'BOOKING';
