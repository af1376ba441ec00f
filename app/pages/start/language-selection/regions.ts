import countries from '#/static/seeds/countriesOfMarkets.json';

/** ISO 3166 country codes by market. */
export const regionCountryCodes = {
  cont_europeo: countries.eu.split(' '),
  amersur_centroame: countries.mx.split(' '),
};

export interface RegionMatch {
  storefront: string;
  position: number;
}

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
