export { default } from './FlightDetail';
