export { default } from './RemoveTrip';
