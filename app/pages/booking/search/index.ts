export { default } from './BookAFlight';
