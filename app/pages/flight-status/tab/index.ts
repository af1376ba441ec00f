export { default } from './FlightStatus';
