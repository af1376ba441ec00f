export { AmenityList } from './AmenityList';
export { FlightTimeline } from './FlightTimeline';
