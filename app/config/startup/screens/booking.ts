import type { ScreenTable } from './ScreenTable';

export const bookingScreens = {
  AIRPORTS_MODAL: () => import('#/pages/booking/airports-modal'),
} satisfies ScreenTable;
