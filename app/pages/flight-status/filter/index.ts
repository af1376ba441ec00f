export { default } from './FlightStatusFilter';
