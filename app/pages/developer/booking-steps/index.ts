export { default } from './BookingSteps';
