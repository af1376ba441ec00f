import type { ScreenTable } from './ScreenTable';

export const checkInScreens = {
  MY_TRIPS_CHECK_IN_HAZARDOUS_MATERIALS: () => import('#/pages/check-in/hazardous-materials'),
} satisfies ScreenTable;
