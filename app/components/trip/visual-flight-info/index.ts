export { FlightArc } from './FlightArc';
export { VisualFlightInfo } from './VisualFlightInfo';
