export { default } from './BookingConfirmation';
