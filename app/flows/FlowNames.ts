import { keyMirror } from '#/models/base/keyMirror';

/** Screens read the name of their flow to adapt to it. */
export const FlowNames = keyMirror(
  'BOOKING',
  'CHECKIN',
  'CHECKIN_SEAT',
  'CHECKIN_BAGGAGE',
  'CHECKIN_BAGGAGE_FROM_BOOKING',
  'CHECKIN_EXTRAS_FROM_BOOKING',
  'SKYTEAM_CHECKIN',
  'MANAGE_BOOKING',
  'MANAGE_BOOKING_BAGGAGE',
  'MANAGE_BOOKING_SEAT',
  'MANAGE_BOOKING_EXTRAS',
  'MANAGE_BAGGAGE_FROM_BOOKING',
  'MANAGE_EXTRAS_FROM_BOOKING',
  'MANAGE_FREQUENT_FLYER_NUMBER',
  'FREQUENT_FLYER_NUMBER',
  'PURCHASE_EXTRA',
  'UPGRADE',
  'WAITING_LIST',
  'SPECIAL_SERVICES',
  'MYB_PAYMENT_ON_HOLD',
);
export type FlowName = keyof typeof FlowNames;
