export { default } from './CheckInSeats';
