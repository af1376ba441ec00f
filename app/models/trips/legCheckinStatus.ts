import { keyMirror } from '#/models/base/keyMirror';

/** The check-in status of a leg, as the airline sends it. */
export const LEG_CHECKIN_STATUS = keyMirror(
  'BOARDING',
  'CLOSED_DOMESTIC_WINDOW',
  'CLOSED_GROUND_HANDLING_BY_AF',
  'CLOSED_GROUND_HANDLING_BY_DL',
  'CLOSED_GROUND_HANDLING_BY_KL',
  'CLOSED_GROUND_HANDLING_BY_LF',
  'CLOSED_GROUND_HANDLING_BY_LH',
  'CLOSED_INTERNATIONAL_WINDOW',
  'CLOSED_NOT_OPERATED_BY_QV',
  'CLOSED',
  'FINAL',
  'OPEN',
  'HELD',
);
