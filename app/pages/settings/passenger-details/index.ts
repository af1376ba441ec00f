export { default } from './PassengerDetails.container';
