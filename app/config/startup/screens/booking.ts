import type { ScreenTable } from './ScreenTable';

export const bookingScreens: ScreenTable = {
  AIRPORTS_MODAL: () => import('#/pages/booking/airports-modal'),
};
