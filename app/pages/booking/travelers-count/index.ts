export { default } from './TravelersCount';
