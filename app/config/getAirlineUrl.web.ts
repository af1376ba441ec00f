import { pageSettings } from './pageSettings';

/** The local airline answers on the machine that the page came from. */
export const getAirlineUrl = (): string =>
  process.env.EXPO_PUBLIC_AIRLINE_URL ??
  pageSettings.airlineAddress ??
  `${window.location.protocol}//${window.location.hostname}:4010`;
