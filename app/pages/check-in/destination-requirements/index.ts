export { default } from './DestinationRequirements';
