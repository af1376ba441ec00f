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
 * Narrows the airports of a country by state, by storefront and by city. A step that would leave
 * nothing is passed over.
 */
export function narrowClosestAirports(
  airports: ClosestAirport[],
  place: { storefront: string; country: string; state: string; city: string },
): ClosestAirport[] {
  const storefront = place.storefront.toUpperCase();
  const hasChoice = airports.length > 1;
  const ofState = hasChoice ? airports.filter(({ state }) => state === place.state) : [];
  if (place.country === 'MX' && ofState.length === 0) return [MEXICO_CITY];
  if (!hasChoice) return airports;

  const afterState = ofState.length > 0 ? ofState : airports;
  const ofStore = afterState.filter(({ store }) => store === storefront);
  if (ofState.length > 0 && ofStore.length === 0) return ofState;

  const afterStore = ofStore.length > 0 ? ofStore : afterState;
  const ofCity = afterStore.filter(({ city }) => city.toUpperCase() === place.city);
  return ofCity.length > 0 ? ofCity : afterStore;
}
