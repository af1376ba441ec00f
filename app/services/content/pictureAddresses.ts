import { AppConfig, URLNames } from '#/config/appConfig';

import type { DestinationInfo } from './sanitizers';

/** The address of what the content service names by a path of the airline's site. */
export const addBaseUrlToRoute = (route: string): string =>
  `${AppConfig.getURL(URLNames.BASE_URL)}${route}`;

/** The picture of a destination; the empty text when it has none. */
export const getAirportImageUrl = (
  destinationInfo: Readonly<Record<string, DestinationInfo | undefined>> | null | undefined,
  airportCode: string,
): string => {
  const route = destinationInfo?.[airportCode]?.secondaryImage;
  return route ? addBaseUrlToRoute(route) : '';
};
