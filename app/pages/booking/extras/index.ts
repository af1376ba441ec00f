export { default } from './BookingAncillaries';
