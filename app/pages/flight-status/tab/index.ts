export { default } from './FlightStatus.container';
