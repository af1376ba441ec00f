export { default } from './EditTraveler';
