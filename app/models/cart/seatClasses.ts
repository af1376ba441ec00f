import { keyMirror } from '../base/keyMirror';

export const SEAT_CHOICE_CLASSES = {
  SEAT_CHOICE: 'SeatChoice',
  SEAT_CHOICE_UPSELL: 'SeatChoiceUpsell',
  SEAT_CHOICE_WAIVED_UPGRADE: 'SeatChoiceWaivedUpgrade',
  SEAT_CHOICE_FARE_UPGRADE: 'SeatChoiceFareUpgrade',
} as const;

export const SEGMENT_CHOICE_CLASSES = {
  SEGMENT_CHOICE: 'SegmentChoice',
  PAID_SEGMENT_CHOICE: 'PaidSegmentChoice',
  TICKETED_SEGMENT_CHOICE: 'TicketedSegmentChoice',
} as const;

/**
 * In this order: premium cabin, extra legroom, preferred seat, exit row, and the fee for a standard
 * seat.
 */
export const SeatUpgradeTypes = keyMirror(
  'FIRST_UPGRADE',
  'DAZAVI_UPGRADE',
  'PREFERRED_UPGRADE',
  'EXIT_ROW_UPGRADE',
  'SEAT_SELECTION_FEE',
);

/**
 * Values in a seat's `seatCharacteristics`. A is an aisle seat, W a window seat, M a middle seat.
 */
export const SeatCharacteristicTypes = keyMirror('A', 'W', 'M', 'EXIT_ROW', 'DO_NOT_RECLINE');

export const SEAT_TYPES = keyMirror(
  'QV_PLUS',
  'COACH',
  'EXIT_ROW',
  'FIRST_CLASS',
  'PREFERRED',
  'ALTIVA_LIGHT',
  'ALTIVA_ONE',
);
export type SeatType = keyof typeof SEAT_TYPES;
