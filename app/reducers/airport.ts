import { AirportsMapUIModel } from '#/models/trips/AirportsMapUIModel';
import { getDeviceTime } from '#/platform/clock';

import { createAirportsMap, type PlainAirport, toPlainAirport } from './airportsMap';
import { type RequestedMarket, isSameMarket, pickMarket } from './requestedMarket';
import { ActionTypes } from './asyncActionTypes';
import { OFFER_BUILT_IN_DATA } from './builtInActionTypes';
import { type ActionWith, createReducer } from './createReducer';

export const SET_LOADING_NEARBY_AIRPORTS = 'SET_LOADING_NEARBY_AIRPORTS';

interface AirportState extends RequestedMarket {
  loading: boolean;
  airportsMapModel: AirportsMapUIModel;
  hasLoadedOnce: boolean;
  requestSuccessful: boolean;
  nearbyAirports: string[];
  loadingNearbyAirports: boolean;
  lastSuccessfulNearbyAirportsCall: number | null;
}

interface AirportTexts {
  code: string;
  country?: string;
  city?: string;
  region?: string;
  title?: string;
  alias?: string;
  cityCode?: string;
  airportName?: string;
  skyteam?: string;
  mobileCheckin?: string;
  nearbyAirports?: string;
}

export type AirportResults = (
  | { type: typeof ActionTypes.RETRIEVE_API_AIRPORTS.SUCCESS; result: AirportsMapUIModel }
  | {
      type: typeof ActionTypes.RETRIEVE_CMS_AIRPORTS.SUCCESS;
      result?: { airports?: { airport: AirportTexts }[] };
    }
)[];

const toFields = (texts: AirportTexts): Partial<PlainAirport> => ({
  country: texts.country,
  city: texts.city,
  region: texts.region,
  title: texts.title,
  alias: texts.alias || '',
  cityCode: texts.cityCode || '',
  airportName: texts.airportName || '',
  label: `${texts.city} ${texts.code}`,
  skyteam: texts.skyteam === 'true',
  mobileCheckin: texts.mobileCheckin === 'true',
  ...(texts.nearbyAirports && { nearbyAirports: texts.nearbyAirports.split(',') }),
});

function merge(state: AirportState, results: AirportResults): AirportState {
  let routes = state.airportsMapModel;
  let texts: Map<string, AirportTexts> | undefined;
  for (const entry of results) {
    if (entry.type === ActionTypes.RETRIEVE_API_AIRPORTS.SUCCESS) routes = entry.result;
    else if (entry.result?.airports) {
      texts = new Map(entry.result.airports.map(({ airport }) => [airport.code, airport]));
    }
  }
  const airports = routes.getAllAirports().map(({ code, fliesTo }) => {
    if (!texts) {
      return {
        ...toPlainAirport(state.airportsMapModel.getAirportByCode(code) ?? { code }),
        fliesTo,
      };
    }
    const airportTexts = texts.get(code);
    return { code, fliesTo, ...(airportTexts && toFields(airportTexts)) };
  });
  return {
    ...state,
    loading: false,
    airportsMapModel: createAirportsMap(airports),
    hasLoadedOnce: true,
    requestSuccessful: !!texts,
  };
}

const all = ActionTypes.RETRIEVE_AIRPORTS;
const nearby = ActionTypes.GET_NEARBY_AIRPORTS;

export default createReducer<AirportState>()(
  {
    loading: false,
    airportsMapModel: new AirportsMapUIModel(),
    hasLoadedOnce: false,
    requestSuccessful: false,
    nearbyAirports: [],
    loadingNearbyAirports: false,
    lastSuccessfulNearbyAirportsCall: null,
  },
  {
    [all.START]: (state, request: ActionWith<RequestedMarket>) => ({
      ...state,
      ...pickMarket(request),
      loading: true,
      // If the app is closed before the response arrives, the next start must request the airports
      // again.
      requestSuccessful: false,
    }),
    [all.SUCCESS]: (
      state,
      { results, ...request }: ActionWith<RequestedMarket & { results: AirportResults }>,
    ) => (isSameMarket(request, state) ? merge(state, results) : state),
    [OFFER_BUILT_IN_DATA]: (state, { airports }: ActionWith<{ airports: AirportResults }>) =>
      state.airportsMapModel.getAllAirports().length
        ? state
        : { ...merge(state, airports), requestSuccessful: state.requestSuccessful },
    [all.FAIL]: (state, request: ActionWith<RequestedMarket>) =>
      isSameMarket(request, state) ? { ...state, loading: false, requestSuccessful: false } : state,

    [nearby.START]: (state) => ({ ...state, loadingNearbyAirports: true }),
    [nearby.SUCCESS]: (state, { result }: ActionWith<{ result: string[] }>) => ({
      ...state,
      nearbyAirports: result,
      lastSuccessfulNearbyAirportsCall: getDeviceTime(),
      loadingNearbyAirports: false,
    }),
    [nearby.FAIL]: (state) => ({ ...state, nearbyAirports: [], loadingNearbyAirports: false }),
    [SET_LOADING_NEARBY_AIRPORTS]: (
      state,
      { loadingNearbyAirports }: ActionWith<{ loadingNearbyAirports: boolean }>,
    ) => ({ ...state, loadingNearbyAirports }),
  },
);
