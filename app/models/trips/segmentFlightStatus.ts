import { keyMirror } from '#/models/base/keyMirror';

/** The live status of a flight (`flightStatus` of legs and segments). */
export const SEGMENT_FLIGHT_STATUS = keyMirror(
  'DELAYED',
  'ON_TIME',
  'CANCELLED',
  'FLOWN',
  'ARRIVED',
);

export type SegmentFlightStatus = keyof typeof SEGMENT_FLIGHT_STATUS;
