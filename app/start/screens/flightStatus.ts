import type { ScreenTable } from './ScreenTable';

export const flightStatusScreens = {
  FLIGHT_STATUS: () => import('#/pages/flight-status/tab/FlightStatus'),
  FLIGHT_STATUS_FILTER: () => import('#/pages/flight-status/filter/FlightStatusFilter'),
  FLIGHT_STATUS_RESULTS: () => import('#/pages/flight-status/results/Results'),
} satisfies ScreenTable;
