import { keyMirror } from '#/models/base/keyMirror';

/** How a flight stands, as the airline says it. */
export const FlightStatusTypes = keyMirror(
  'CANCELLED',
  'DELAYED',
  'IN_THE_AIR',
  'ON_TIME',
  'ARRIVED',
  'FLOWN',
);
