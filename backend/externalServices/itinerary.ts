import type { Flight } from '../network/flight';

/** What someone shares of a booking, as it is in that moment. */
export interface Itinerary {
  legs: Flight[][];
  price: string;
}
