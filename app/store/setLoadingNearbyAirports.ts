import { SET_LOADING_NEARBY_AIRPORTS } from '#/reducers/airport';

/** The position, or the airports around it, are being looked for. */
export const setLoadingNearbyAirports = (loadingNearbyAirports: boolean) => ({
  type: SET_LOADING_NEARBY_AIRPORTS,
  loadingNearbyAirports,
});
