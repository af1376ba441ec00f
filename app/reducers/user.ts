import type { GeoInfo } from '#/services/content/storefronts';

import { ActionTypes } from './asyncActionTypes';
import { type ActionWith, createReducer } from './createReducer';

interface UserState {
  closestAirportCode: string | null;
  geoInfo: GeoInfo | null;
  loadingClosestAirportCode: boolean;
  hasClosestAirportCodeLoaded: boolean;
}

const { START, SUCCESS, FAIL } = ActionTypes.RETRIEVE_CLOSEST_AIRPORT;

const setClosestAirport = (state: UserState, closestAirportCode: string | null): UserState => ({
  ...state,
  closestAirportCode,
  loadingClosestAirportCode: false,
  hasClosestAirportCodeLoaded: true,
});

export default createReducer<UserState>()(
  {
    closestAirportCode: null,
    geoInfo: null,
    loadingClosestAirportCode: false,
    hasClosestAirportCodeLoaded: false,
  },
  {
    [START]: (state) => ({ ...state, closestAirportCode: null, loadingClosestAirportCode: true }),
    [SUCCESS]: (state, { result }: ActionWith<{ result?: { airportCode: string }[] }>) =>
      setClosestAirport(state, result?.[0]?.airportCode ?? null),
    [FAIL]: (state) => setClosestAirport(state, null),
    [ActionTypes.RETRIEVE_STOREFRONT_CONFIG.SUCCESS]: (
      state,
      { result }: ActionWith<{ result: { geoInfo?: GeoInfo } }>,
    ) => ({ ...state, geoInfo: result.geoInfo ?? null, loadingClosestAirportCode: false }),
  },
);
