export { default } from './AirportsModal.container';
