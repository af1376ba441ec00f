import { keyMirror } from '#/models/base/keyMirror';

export const FlightStatusTypes = keyMirror(
  'CANCELLED',
  'DELAYED',
  'IN_THE_AIR',
  'ON_TIME',
  'ARRIVED',
  'FLOWN',
);
