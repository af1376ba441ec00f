/**
 * Picks a person's closest airports by comparing names and codes, not distances. The filters for
 * state, storefront and city run in that order, each on what the one before has left, so an
 * earlier match outweighs a later one.
 */
export interface ClosestAirport {
  airportCode: string;
  city: string;
  state: string;
  store: string;
}

const MEXICO_CITY: ClosestAirport = {
  airportCode: 'MEX',
  city: 'Ciudad de México',
  state: 'CDMX',
  store: 'MX',
};

/**
 * Narrows the airports of a country down by state, storefront and city. A step that would leave
 * none is skipped.
 */
export function narrowClosestAirports(
  airports: ClosestAirport[],
  location: { storefront: string; country: string; state: string; city: string },
): ClosestAirport[] {
  const storefront = location.storefront.toUpperCase();
  const hasChoice = airports.length > 1;
  const inState = hasChoice ? airports.filter(({ state }) => state === location.state) : [];
  if (location.country === 'MX' && inState.length === 0) return [MEXICO_CITY];
  if (!hasChoice) return airports;

  const afterState = inState.length > 0 ? inState : airports;
  const inStorefront = afterState.filter(({ store }) => store === storefront);
  // A match by state outranks the storefront, and the city is then not compared.
  if (inState.length > 0 && inStorefront.length === 0) return inState;

  const afterStore = inStorefront.length > 0 ? inStorefront : afterState;
  // Only the airport's city is put in capitals here, so `location.city` must already be in
  // capitals, such as 'GUADALAJARA'.
  const inCity = afterStore.filter(({ city }) => city.toUpperCase() === location.city);
  return inCity.length > 0 ? inCity : afterStore;
}
