/*
 * Holds the airline codes, the non-stop marker and the bag weight units as constants.
 */
import { keyMirror } from '../base/keyMirror';

export const QV = 'QV';
export const QV_CONNECT = 'Q7';
export const DELTA = 'DL';

export const QV_OPERATING_CARRIERS: readonly string[] = [QV, QV_CONNECT];

export const NON_STOP = 'NON-STOP';

export const BAG_WEIGHT_UNIT_TYPES = keyMirror('kg', 'lb');
