/*
 * Maps one screen name to a function that imports its page on demand.
 */
import type { ScreenTable } from './ScreenTable';

export const tripsScreens = {
  ADD_PNR: () => import('#/pages/trips/add'),
} satisfies ScreenTable;
