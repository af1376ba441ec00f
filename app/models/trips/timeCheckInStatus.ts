import { keyMirror } from '#/models/base/keyMirror';

/** How the home screen describes the check-in of a leg. */
export const TIME_CHECK_IN_STATUS = keyMirror(
  'OPEN',
  'EXTERNAL',
  'SHOULD_BE_OPEN_BUT_IS_NOT',
  'NOT_OPEN_YET',
  'FLYING',
  'LANDED',
  'UNKNOWN',
);

export type TimeCheckInStatus = keyof typeof TIME_CHECK_IN_STATUS;
