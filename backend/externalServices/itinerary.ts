import type { Flight } from '../network/flight';

/** A shared booking, as it was at that moment. */
export interface Itinerary {
  legs: Flight[][];
  price: string;
}
