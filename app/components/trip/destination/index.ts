export { useDestinationInfo } from './useDestinationInfo';
