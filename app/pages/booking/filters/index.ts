export { default } from './BookingFilter';
