import type { ScreenTable } from './ScreenTable';

export const bookingScreens = {
  AIRPORTS_MODAL: () => import('#/pages/booking/airports-modal'),
  BOOKING_SEAT_SELECTION: () => import('#/pages/booking/seats'),
} satisfies ScreenTable;
