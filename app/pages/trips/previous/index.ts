export { default } from './PreviousTrips';
