import { pageSettings } from './pageSettings';

export const getAirlineUrl = (): string =>
  process.env.EXPO_PUBLIC_AIRLINE_URL ??
  pageSettings.airlineUrl ??
  `${window.location.protocol}//${window.location.hostname}:4010`;
