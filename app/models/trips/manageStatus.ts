import { keyMirror } from '#/models/base/keyMirror';

/** What can be managed of a reservation and of a leg, as the airline tells it. */
export const MANAGE_STATUS = keyMirror('REDIRECT_TO_CHECKIN', 'ON_HOLD', 'OPEN', 'CLOSED');
