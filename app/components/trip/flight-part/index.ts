export { AmenityList } from './AmenityList';
export { FlightWay } from './FlightWay';
