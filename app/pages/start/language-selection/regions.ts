import countries from '#/static/seeds/countriesOfMarkets.json';

/** Countries by the market that serves them, as ISO 3166 codes. */
export const regionCountryCodes = {
  cont_europeo: countries.eu.split(' '),
  amersur_centroame: countries.mx.split(' '),
};

export interface RegionMatch {
  storefront: string;
  /** Which of the market's entries is chosen, in the order of the list. */
  position: number;
}

/** The market for a country. Some countries, islands of other states, have none. */
export const findRegion = (countryCode: string): RegionMatch | undefined => {
  if (['US', 'CA'].includes(countryCode)) return { storefront: 'us', position: 1 };
  if (regionCountryCodes.cont_europeo.includes(countryCode)) {
    return { storefront: 'eu', position: 0 };
  }
  if (regionCountryCodes.amersur_centroame.includes(countryCode)) {
    return { storefront: 'mx', position: 0 };
  }
  return undefined;
};
