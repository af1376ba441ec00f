export { default } from './PassengerInfo';
