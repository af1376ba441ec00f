import { keyMirror } from '#/models/base/keyMirror';

/** Values of a leg's `manageStatus` and a reservation's `reservationStatus`. */
export const MANAGE_STATUS = keyMirror('REDIRECT_TO_CHECKIN', 'ON_HOLD', 'OPEN', 'CLOSED');
