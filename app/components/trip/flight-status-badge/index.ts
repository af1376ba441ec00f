export { FlightStatusBadge } from './FlightStatusBadge';
