export { default } from './BookingPayment';
