export { default } from './BookingCart';
