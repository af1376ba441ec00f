/*
 * Loaders for the pages of flight results, airport choice, the Cuba statement and seats, each
 * importing when called.
 */
import type { ScreenTable } from './ScreenTable';

export const bookingScreens = {
  BOOKING_FLIGHT_SEARCH_RESULT: () => import('#/pages/booking/results'),
  AIRPORTS_MODAL: () => import('#/pages/booking/airports-modal'),
  INFORMATION_SCREEN: () => import('#/pages/booking/cuba-statement'),
  BOOKING_SEAT_SELECTION: () => import('#/pages/booking/seats'),
} satisfies ScreenTable;
