export { useFreshStatus } from './useFreshStatus';
export { useFreshTrips } from './useFreshTrips';
