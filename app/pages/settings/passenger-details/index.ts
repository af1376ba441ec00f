export { default } from './PassengerDetails';
