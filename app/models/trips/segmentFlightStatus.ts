import { keyMirror } from '#/models/base/keyMirror';

export const SEGMENT_FLIGHT_STATUS = keyMirror(
  'DELAYED',
  'ON_TIME',
  'CANCELLED',
  'FLOWN',
  'ARRIVED',
);

export type SegmentFlightStatus = keyof typeof SEGMENT_FLIGHT_STATUS;

const STATUS_ALIASES: Readonly<Record<string, SegmentFlightStatus | undefined>> = {
  IN_THE_AIR: 'FLOWN',
  LANDED: 'ARRIVED',
  CANCELED: 'CANCELLED',
};

export const normalizeFlightStatus = (status = ''): string | undefined =>
  STATUS_ALIASES[status] ?? (status || undefined);
