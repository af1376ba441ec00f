import { keyMirror } from '#/models/base/keyMirror';

/** The manage-booking status of a reservation (`reservationStatus`) and of a leg (`manageStatus`). */
export const MANAGE_STATUS = keyMirror('REDIRECT_TO_CHECKIN', 'ON_HOLD', 'OPEN', 'CLOSED');
