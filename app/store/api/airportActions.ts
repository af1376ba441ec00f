import { SET_LOADING_NEARBY_AIRPORTS } from '#/reducers/airport';
import { ApiRepository } from '#/services/ApiRepository';
import { ApiService } from '#/services/ApiService';
import type { NearbyAirportsQuery } from '#/services/api/airports';
import { getIncidentFromAPISubRegion } from '#/services/incidents';
import { ActionTypes, type RootState, type StoreAccess } from '#/store/asyncActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';

import { retryable } from './asyncHelpers';
import { _retrieveAirportNames } from './contentActions';

export const _retrieveAirportDestinations = (storefront: string) => ({
  type: ActionTypes.RETRIEVE_API_AIRPORTS,
  storefront,
  getPromise: () => ApiService.getAirports(storefront),
});

export const retrieveAirports = retryable((storefront: string, language: string) => ({
  type: ActionTypes.RETRIEVE_AIRPORTS,
  storefront,
  language,
  asyncActions: [_retrieveAirportDestinations(storefront), _retrieveAirportNames(language)],
}));

export const setLoadingNearbyAirports = (loadingNearbyAirports: boolean) => ({
  type: SET_LOADING_NEARBY_AIRPORTS,
  loadingNearbyAirports,
});

export const getNearbyAirports = retryable((query: NearbyAirportsQuery) => ({
  type: ActionTypes.GET_NEARBY_AIRPORTS,
  getPromise: ({ user }: RootState) =>
    ApiService.getNearbyAirports({ countryCode: user.geoInfo?.country, ...query }),
}));

/** The region decides which fares a route has. The booking continues without it. */
export const retrieveBookingGetSubRegion = ({ iata }: { iata: string }) => ({
  type: ActionTypes.GET_SUB_REGION,
  getPromise: async (_state: unknown, { dispatch }: StoreAccess) => {
    const response = await ApiRepository.getSubRegionIS(iata);
    if (typeof response === 'object' && response !== null && 'code' in response && response.code) {
      const incident = getIncidentFromAPISubRegion(response, ActionTypes.GET_SUB_REGION.START);
      dispatch(TrackingActions.trackEventAPIError({ incident }));
    }
    return response;
  },
});
