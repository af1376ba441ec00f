export {
  default,
  default as VisualFlightInfo,
  type VisualFlightInfoProps,
} from './VisualFlightInfo';
export { FlightStatusTypes } from './FlightStatusTypes';
export { getReadableHour } from './getReadableHour';
