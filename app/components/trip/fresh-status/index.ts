export { keepReading } from './keepReading';
export { useFreshStatus } from './useFreshStatus';
export { useFreshTrips } from './useFreshTrips';
