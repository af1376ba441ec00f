import { keyMirror } from '../base/keyMirror';

/** The class that the API gives a seat, which tells how the seat is priced. */
export const SEAT_CHOICE_CLASSES = {
  SEAT_CHOICE: 'SeatChoice',
  SEAT_CHOICE_UPSELL: 'SeatChoiceUpsell',
  SEAT_CHOICE_WAIVED_UPGRADE: 'SeatChoiceWaivedUpgrade',
  SEAT_CHOICE_FARE_UPGRADE: 'SeatChoiceFareUpgrade',
} as const;

/** The class that the API gives a traveller's seat on a segment. */
export const SEGMENT_CHOICE_CLASSES = {
  SEGMENT_CHOICE: 'SegmentChoice',
  PAID_SEGMENT_CHOICE: 'PaidSegmentChoice',
  TICKETED_SEGMENT_CHOICE: 'TicketedSegmentChoice',
} as const;

/** Premium cabin, extra legroom, preferred seat, exit row, and the fee of a plain seat. */
export const SeatUpgradeTypes = keyMirror(
  'FIRST_UPGRADE',
  'DAZAVI_UPGRADE',
  'PREFERRED_UPGRADE',
  'EXIT_ROW_UPGRADE',
  'SEAT_SELECTION_FEE',
);

/** What the API lists in a seat's `seatCharacteristics`: aisle, window, middle, and the rest. */
export const SeatCharacteristicTypes = keyMirror('A', 'W', 'M', 'EXIT_ROW', 'DO_NOT_RECLINE');

/** The codes of the sections of a seat map. */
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
