export { startPolling } from './startPolling';
export { useFlightStatusPolling } from './useFlightStatusPolling';
export { useTripPolling } from './useTripPolling';
