export { useFlightChange } from './useFlightChange';
