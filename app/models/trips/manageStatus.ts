import { keyMirror } from '#/models/base/keyMirror';

export const MANAGE_STATUS = keyMirror('REDIRECT_TO_CHECKIN', 'ON_HOLD', 'OPEN', 'CLOSED');
