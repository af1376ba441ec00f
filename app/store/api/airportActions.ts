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

/** Where one can fly, from the airline, with the airports' names, from the content service. */
export const retrieveAirports = retryable((storefront: string, language: string) => ({
  type: ActionTypes.RETRIEVE_AIRPORTS,
  storefront,
  language,
  asyncActions: [_retrieveAirportDestinations(storefront), _retrieveAirportNames(language)],
}));

/** In the country where the traveller is, unless the query names one. */
export const getNearbyAirports = retryable((query: NearbyAirportsQuery) => ({
  type: ActionTypes.GET_NEARBY_AIRPORTS,
  getPromise: ({ user }: RootState) =>
    ApiService.getNearbyAirports({ countryCode: user.geoInfo?.country, ...query }),
}));

/** Decides which fares a route has. Without the answer the booking goes on all the same. */
export const retrieveBookingGetSubRegion = ({ iata }: { iata: string }) => ({
  type: ActionTypes.GET_SUB_REGION,
  getPromise: async (_state: unknown, { dispatch }: StoreAccess) => {
    const answer = await ApiRepository.getSubRegionIS(iata);
    if (typeof answer === 'object' && answer !== null && 'code' in answer && answer.code) {
      const incident = getIncidentFromAPISubRegion(answer, ActionTypes.GET_SUB_REGION.START);
      dispatch(TrackingActions.trackEventAPIError({ incident }));
    }
    return answer;
  },
});
