/*
 * Maps a route to its market and region code through the region of one of its airports, and
 * derives from the market whether a route is domestic or has meals.
 */
import { getAirport } from './airports';

type Market =
  'DOMESTIC' | 'TRANSBORDER' | 'CENTROAMERICA_CARIBE' | 'SUDAMERICA_ASIA' | 'EUROPA' | 'ASIA';

const MARKETS: Record<string, { market: Market; regionCode: string }> = {
  Mexico: { market: 'DOMESTIC', regionCode: 'MX' },
  'USA & Canada': { market: 'TRANSBORDER', regionCode: 'US' },
  'Central America': { market: 'CENTROAMERICA_CARIBE', regionCode: 'CAM' },
  Caribbean: { market: 'CENTROAMERICA_CARIBE', regionCode: 'CAM' },
  'South America': { market: 'SUDAMERICA_ASIA', regionCode: 'SUD' },
  Europe: { market: 'EUROPA', regionCode: 'EU' },
  Asia: { market: 'ASIA', regionCode: 'AS' },
};

/** The market of a route is that of its international end. */
function getRegion(origin: string, destination: string) {
  // The destination comes first, so it decides if both ends are abroad. If both are in Mexico,
  // `find` returns nothing and the destination is used as well.
  const ends = [destination, origin].map(getAirport);
  return MARKETS[(ends.find(({ country }) => country !== 'MX') ?? ends[0]!).region]!;
}

export const getRouteMarket = (origin: string, destination: string): Market =>
  getRegion(origin, destination).market;

export const getRegionCode = (origin: string, destination: string): string =>
  getRegion(origin, destination).regionCode;

export const isDomestic = (origin: string, destination: string): boolean =>
  getRouteMarket(origin, destination) === 'DOMESTIC';

/**
 * Matches the start of the name, so CENTROAMERICA_CARIBE is covered. Any name not listed here
 * counts as having meals.
 */
export const servesMeals = (market: string): boolean =>
  !/^(DOMESTIC|TRANSBORDER|CENTROAMERICA)/.test(market);
