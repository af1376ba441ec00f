import { keyMirror } from '../base/keyMirror';

export const OPERATION_TYPES = keyMirror('BOOK', 'CHECKIN', 'SKYTEAM_CHECKIN', 'MANAGE', 'UPGRADE');
export type OperationType = keyof typeof OPERATION_TYPES;
