export { default } from './BookingSeats';
