export { default } from './PermittedTravel';
