interface Airport {
  code: string;
  /** The country's name in the language of the app. */
  country?: string;
}

/** Flights inside these countries are sold. */
export const COUNTRY_WHITELIST: readonly string[] = ['Mexico', 'México'];

/** The country inside which nobody can fly from this airport; none when there is no such rule. */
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
  const closed = getRestrictedCountry(airports, code);
  return closed ? airports.filter(({ country }) => country?.trim() !== closed) : airports;
};

/** Whether both airports lie in one country inside which no flights are sold. */
export const itsSameCountryAirport = (
  airports: readonly Airport[],
  one: string,
  other: string,
): boolean => {
  const closed = getRestrictedCountry(airports, one);
  const country = airports.find(({ code }) => code === other)?.country;
  return closed !== undefined && country?.trim() === closed;
};

/** Whether nobody can fly from one to the other, whichever of them is chosen first. */
export const isRouteUnavailable = (
  airports: readonly Airport[],
  one: string,
  other: string,
): boolean => one === other || itsSameCountryAirport(airports, one, other);
