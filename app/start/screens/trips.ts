import type { ScreenTable } from './ScreenTable';

export const tripsScreens = {
  ADD_FNN: () => import('#/pages/trips/add-number'),
  ADD_PNR: () => import('#/pages/trips/add'),
  MY_TRIPS: () => import('#/pages/trips/tab'),
  MY_TRIPS_FLIGHT_DETAIL: () => import('#/pages/trips/detail'),
  MY_TRIPS_MANAGE: () => import('#/pages/trips/manage'),
  MY_TRIPS_RECEIPT: () => import('#/pages/trips/receipt'),
  MY_TRIPS_WAITING_LIST: () => import('#/pages/trips/waiting-lists'),
  MY_TRIPS_WAITING_LIST_INTERSTITIAL: () => import('#/pages/trips/waiting-list-entry'),
  OVERLAY_ALERT: () => import('#/pages/trips/remove'),
  PREVIOUS_TRIPS: () => import('#/pages/trips/previous'),
} satisfies ScreenTable;
