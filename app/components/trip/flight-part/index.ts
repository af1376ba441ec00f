export { AmenityList } from './AmenityList';
export { FlightPartCard } from './FlightPartCard';
export { FlightPlace, FlightWay } from './FlightWay';
