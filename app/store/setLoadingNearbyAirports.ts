import { SET_LOADING_NEARBY_AIRPORTS } from '#/reducers/airport';

export const setLoadingNearbyAirports = (loadingNearbyAirports: boolean) => ({
  type: SET_LOADING_NEARBY_AIRPORTS,
  loadingNearbyAirports,
});
