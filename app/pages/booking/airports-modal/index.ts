export { default } from './AirportsModal';
