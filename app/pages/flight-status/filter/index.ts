export { default } from './FlightStatusFilter.container';
