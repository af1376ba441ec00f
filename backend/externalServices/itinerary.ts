/*
 * Holds what a shared picture shows, whether from a cart or trip.
 */
import type { Flight } from '../network/flight';

export interface Itinerary {
  legs: Flight[][];
  /**
   * Formatted text, or empty if no price is shown.
   */
  price: string;
}
