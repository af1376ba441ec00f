import { AppConfig, URLNames } from '#/config/appConfig';

import { HEADER_X_QV_APP } from '../headers';
import type { DestinationInfo } from './sanitizers';

/** The address of what the content service names by a path of the airline's site. */
export const addBaseUrlToRoute = (route: string): string =>
  `${AppConfig.getURL(URLNames.BASE_URL)}${route}`;

/** Browsers say so by themselves: a WebP has a quarter of the bytes. */
const IMAGE_HEADERS = { ...HEADER_X_QV_APP, Accept: 'image/webp, image/*' };

/** A picture of the content service, which gives them to programs that say who they are. */
export const getContentImageSource = (uri: string) => ({ uri, headers: IMAGE_HEADERS });

/** The picture of a destination; the empty text when it has none. */
export const getAirportImageUrl = (
  destinationInfo: Readonly<Record<string, DestinationInfo | undefined>> | null | undefined,
  airportCode: string,
): string => {
  const route = destinationInfo?.[airportCode]?.secondaryImage;
  return route ? addBaseUrlToRoute(route) : '';
};

const [contentSite = ''] = AppConfig.getURL(URLNames.CMS_URL).split('api/v1');

/** The picture of the membership's card of a tier. */
export const getRewardsCardImageSource = (tier: 'clasico' | 'oro' | 'platino' | 'titanio') =>
  getContentImageSource(`${contentSite}sites/default/files/qv-rewards-card-${tier}.png`);
