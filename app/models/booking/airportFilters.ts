interface Airport {
  code: string;
  /** Name of the country in the language of the app. */
  country?: string;
}

/**
 * Domestic flights are sold only in Mexico. The name has two spellings because airports have it in
 * the language of the app.
 */
export const COUNTRY_WHITELIST: readonly string[] = ['Mexico', 'México'];

const getRestrictedCountry = (airports: readonly Airport[], code: string): string | undefined => {
  const country = airports.find((airport) => airport.code === code)?.country;
  return country && !COUNTRY_WHITELIST.includes(country) ? country.trim() : undefined;
};

export const filterSameAirport = <Item extends Airport>(
  airports: readonly Item[],
  code: string,
): Item[] => airports.filter((airport) => airport.code !== code);

export const filterSameCountryAirports = <Item extends Airport>(
  airports: readonly Item[],
  code: string,
): readonly Item[] => {
  const restrictedCountry = getRestrictedCountry(airports, code);
  return restrictedCountry
    ? airports.filter(({ country }) => country?.trim() !== restrictedCountry)
    : airports;
};

export const itsSameCountryAirport = (
  airports: readonly Airport[],
  a: string,
  b: string,
): boolean => {
  const restrictedCountry = getRestrictedCountry(airports, a);
  const country = airports.find(({ code }) => code === b)?.country;
  return restrictedCountry !== undefined && country?.trim() === restrictedCountry;
};

export const isRouteUnavailable = (airports: readonly Airport[], a: string, b: string): boolean =>
  a === b || itsSameCountryAirport(airports, a, b);
