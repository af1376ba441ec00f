import { keyMirror } from '../base/keyMirror';

/** The kind of operation that a cart or a call of the API belongs to. */
export const OPERATION_TYPES = keyMirror('BOOK', 'CHECKIN', 'SKYTEAM_CHECKIN', 'MANAGE', 'UPGRADE');
export type OperationType = keyof typeof OPERATION_TYPES;
