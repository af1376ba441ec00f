export { AmenityList } from './AmenityList';
export { FlightPartCard } from './FlightPartCard';
export { FlightPlace, FlightStop, FlightWay } from './FlightWay';
