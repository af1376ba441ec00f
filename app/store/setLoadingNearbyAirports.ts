import { SET_LOADING_NEARBY_AIRPORTS } from '#/reducers/airport';

/** True while the app determines the device's position or loads the airports around it. */
export const setLoadingNearbyAirports = (loadingNearbyAirports: boolean) => ({
  type: SET_LOADING_NEARBY_AIRPORTS,
  loadingNearbyAirports,
});
