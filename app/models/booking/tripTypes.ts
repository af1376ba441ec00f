import { keyMirror } from '../base/keyMirror';

export const TripTypes = keyMirror('ROUND_TRIP', 'ONE_WAY', 'MULTICITY', 'MULTI_DESTINATION');
export type TripType = keyof typeof TripTypes;
