export { default } from './AddTrip';
