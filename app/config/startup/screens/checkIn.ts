/*
 * Loaders for the steps of check-in, from the passengers to hazardous materials.
 */
import type { ScreenTable } from './ScreenTable';

export const checkInScreens = {
  MY_TRIPS_CHECK_IN_PASSENGER_DETAILS: () => import('#/pages/check-in/passengers'),
  // Name and folder differ here and in the next entry, so search by the import path to find the
  // page.
  MY_TRIPS_CHECK_IN_PASSENGER_DETAILS_MIGRATION_DOCS: () =>
    import('#/pages/check-in/destination-requirements'),
  MY_TRIPS_CHECK_IN_PASSENGER_DETAILS_COVID_RESTRICTION_FORM: () =>
    import('#/pages/check-in/usa-entry'),
  MY_TRIPS_CHECK_IN_HAZARDOUS_MATERIALS: () => import('#/pages/check-in/hazardous-materials'),
  MY_TRIPS_CHECK_IN_PASSENGER_INFO: () => import('#/pages/check-in/passenger-info'),
} satisfies ScreenTable;
