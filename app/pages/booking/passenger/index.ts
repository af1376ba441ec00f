export { default } from './AddPassenger';
