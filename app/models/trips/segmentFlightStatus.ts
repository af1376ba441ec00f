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

/** What else the airline calls them. */
const STATUS_ALIASES: Readonly<Record<string, SegmentFlightStatus | undefined>> = {
  IN_THE_AIR: 'FLOWN',
  LANDED: 'ARRIVED',
  CANCELED: 'CANCELLED',
};

export const normalizeFlightStatus = (told = ''): string | undefined =>
  STATUS_ALIASES[told] ?? (told || undefined);
