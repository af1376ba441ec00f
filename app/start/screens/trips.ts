import type { ScreenTable } from './ScreenTable';

export const tripsScreens = {
  ADD_FNN: () => import('#/pages/trips/add-number/AddFrequentFlyerNumber'),
  ADD_PNR: () => import('#/pages/trips/add/AddTrip'),
  MY_TRIPS: () => import('#/pages/trips/tab/MyTrips'),
  MY_TRIPS_FLIGHT_DETAIL: () => import('#/pages/trips/detail/FlightDetail'),
  MY_TRIPS_MANAGE: () => import('#/pages/trips/manage/Manage'),
  MY_TRIPS_RECEIPT: () => import('#/pages/trips/receipt/Receipt'),
  MY_TRIPS_WAITING_LIST: () => import('#/pages/trips/waiting-lists/WaitingLists'),
  MY_TRIPS_WAITING_LIST_INTERSTITIAL: () =>
    import('#/pages/trips/waiting-list-entry/WaitingListEntry'),
  OVERLAY_ALERT: () => import('#/pages/trips/remove/RemoveTrip'),
  PREVIOUS_TRIPS: () => import('#/pages/trips/previous/PreviousTrips'),
} satisfies ScreenTable;
