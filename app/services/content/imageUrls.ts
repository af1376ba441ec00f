import { AppConfig, URLNames } from '#/config/appConfig';

import { HEADER_X_QV_APP } from '../headers';
import type { DestinationInfo } from './sanitizers';

export const addBaseUrlToRoute = (route: string): string =>
  `${AppConfig.getURL(URLNames.BASE_URL)}${route}`;

/** Browsers send this `Accept` header by themselves. WebP images have a quarter of the size. */
const IMAGE_HEADERS = { ...HEADER_X_QV_APP, Accept: 'image/webp, image/*' };

/** The content service delivers images only to clients that identify themselves. */
export const getContentImageSource = (uri: string) => ({ uri, headers: IMAGE_HEADERS });

export const getAirportImageUrl = (
  destinationInfo: Readonly<Record<string, DestinationInfo | undefined>> | null | undefined,
  airportCode: string,
): string => {
  const route = destinationInfo?.[airportCode]?.secondaryImage;
  return route ? addBaseUrlToRoute(route) : '';
};

const [contentBaseUrl = ''] = AppConfig.getURL(URLNames.CMS_URL).split('api/v1');

export const getRewardsCardImageSource = (tier: 'clasico' | 'oro' | 'platino' | 'titanio') =>
  getContentImageSource(`${contentBaseUrl}sites/default/files/qv-rewards-card-${tier}.png`);
