/*
 * Keeps two sets of flight statuses: the result of the last search, and those of subscribed
 * flights, stored by `tripCentralId`. A response with the subscriptions drops saved flights that
 * have no registration and decides whether updating goes on. Requests for single flights fill the
 * map, while the loading and failed lists track them until the last one ends. Search results take
 * their notification marks from the saved list, which is where the two sets meet. A response to a
 * search counts only if it carries the same `search` object as the latest start.
 */
import dayjs, { toDate } from '#/config/dates/dateLibrary';
import {
  byDeparture,
  FlightStatusCollectionUIModel,
  type SegmentStatusCollectionUIModel,
} from '#/models/trips/FlightStatusCollectionUIModel';
import { now } from '#/platform/clock';
import type { FlightStatusQuery } from '#/services/api/reservations';
import type { Incident } from '#/services/incidents';

import { FlightStatusActionTypes as Types } from './actionTypes';
import { ActionTypes } from './asyncActionTypes';
import { type ActionWith, createReducer } from './createReducer';
import type { TripCentralRegistration } from './tripCentral';

export type FlightStatusGroup = SegmentStatusCollectionUIModel;

export type SavedFlightStatus = FlightStatusGroup & { tripCentralId: string };

interface SearchRequest {
  storefront: string;
  date: string;
  search: FlightStatusQuery;
}

type FlightStatusById = Record<string, readonly FlightStatusGroup[]>;

export interface FlightStatusState {
  loading: boolean;
  lastSearch?: SearchRequest;
  searchFailure?: Incident;
  /** The last result. After a failed search it belongs to an earlier one. */
  flightStatusCollection: FlightStatusCollectionUIModel;
  /**
   * On while the subscriptions or their statuses are being loaded.
   * `refreshingTripCentralFlightStatus` is narrower: the action must also have asked for the
   * loading indicator.
   */
  updatingTripCentralFlightStatus: boolean;
  refreshingTripCentralFlightStatus: boolean;
  tripCentralFlightStatusLoading: string[];
  tripCentralFlightStatusFailed: string[];
  savedFlightStatusByTripCentralId: FlightStatusById;
  /** `savedFlightStatusByTripCentralId` as a list, sorted by departure. */
  savedFlightStatusCollection: SavedFlightStatus[];
  successListFlights: boolean;
  errorListFlights: unknown;
  flightDate: string;
  callFailed: { subscription: boolean; unsubscribe: boolean };
}

/**
 * The groups get `notifications: true` because a saved flight is a subscribed one. `flatMap`
 * yields a new array, so the sort does not touch the saved state.
 */
export const getSavedFlightStatusList = (saved: FlightStatusById): SavedFlightStatus[] =>
  Object.entries(saved)
    .flatMap(([tripCentralId, groups]) =>
      groups.map((group) => ({ ...group, notifications: true, tripCentralId })),
    )
    .sort(byDeparture);

export const removeFlightStatusNotInTripCentral = (
  saved: FlightStatusById,
  registrations: readonly TripCentralRegistration[],
): FlightStatusById =>
  Object.fromEntries(
    Object.entries(saved).filter(([id]) => registrations.some(({ _id }) => _id === id)),
  );

const getToday = () => toDate().format('YYYY-MM-DD');

const removeId = (ids: string[], id: string) => ids.filter((other) => other !== id);

/**
 * Writes the map and rebuilds the list from it, so that the two agree. Setting the map by a plain
 * spread would leave an outdated list behind.
 */
const withSaved = (state: FlightStatusState, saved: FlightStatusById): FlightStatusState => ({
  ...state,
  savedFlightStatusByTripCentralId: saved,
  savedFlightStatusCollection: getSavedFlightStatusList(saved),
});

const removeSaved = (state: FlightStatusState, ids: readonly string[]): FlightStatusState =>
  withSaved(
    state,
    Object.fromEntries(
      Object.entries(state.savedFlightStatusByTripCentralId).filter(([id]) => !ids.includes(id)),
    ),
  );

/**
 * Counts whole days and cuts off the rest towards zero. At noon on 22 December, a departure at
 * 23:00 on the 23rd is 35 hours away and gives 1; an arrival at 11:00 on the 20th was 49 hours ago
 * and gives -2.
 */
const daysUntil = (time: string): number => dayjs(time).diff(now(), 'day');

/** True from two days before departure until two days after arrival. */
export const needsStatusUpdate = ({ deviceData, flightData }: TripCentralRegistration): boolean =>
  deviceData?.status === 'ACTIVE' &&
  daysUntil(flightData.departureDate) <= 1 &&
  daysUntil(flightData.arrivalDate) >= -1;

type Indicator = { initTripCentralLoadingIndicator?: boolean };

/**
 * Without a list in the response, the saved flights stay as they are; an empty list removes them
 * all. The updating flag stays on if a registration still needs its status, and `endRetrieval`
 * turns it off later.
 */
function applySubscriptions(
  state: FlightStatusState,
  action: ActionWith<{ result?: { _data?: unknown } } & Indicator>,
): FlightStatusState {
  const registrations = action.result?._data as TripCentralRegistration[] | undefined;
  const isList = Array.isArray(registrations);
  const isUpdating = isList && registrations.some(needsStatusUpdate);
  const saved = state.savedFlightStatusByTripCentralId;
  return {
    ...withSaved(state, isList ? removeFlightStatusNotInTripCentral(saved, registrations) : saved),
    updatingTripCentralFlightStatus: isUpdating,
    refreshingTripCentralFlightStatus: isUpdating && !!action.initTripCentralLoadingIndicator,
    successListFlights: true,
  };
}

type SubscriptionAction = ActionWith<{ tripCentralId: string } & Indicator>;

/** Ends the request for the status of one flight. The refresh ends with the last of them. */
function endRetrieval(state: FlightStatusState, action: SubscriptionAction, hasFailed: boolean) {
  const loading = removeId(state.tripCentralFlightStatusLoading, action.tripCentralId);
  // Taking the id out first keeps it listed once when the same flight fails again.
  const failed = removeId(state.tripCentralFlightStatusFailed, action.tripCentralId);
  return {
    ...state,
    tripCentralFlightStatusLoading: loading,
    tripCentralFlightStatusFailed: hasFailed ? [...failed, action.tripCentralId] : failed,
    updatingTripCentralFlightStatus: loading.length > 0,
    refreshingTripCentralFlightStatus:
      loading.length > 0 && !!action.initTripCentralLoadingIndicator,
  };
}

/**
 * An action may lack its `search`. Before the first search has started it still passes
 * `isOutdated`, because both sides are undefined.
 */
type SearchAction = ActionWith<Partial<SearchRequest>>;

/** Two searches may run at the same time. Only the last one counts. */
const isOutdated = ({ lastSearch }: FlightStatusState, { search }: SearchAction): boolean =>
  search !== lastSearch?.search;

const getSegmentCodes = ({ segments }: FlightStatusGroup) =>
  segments.map(({ segment }) => segment.segmentCode);

function applySearchResult(
  state: FlightStatusState,
  action: SearchAction & { result: FlightStatusCollectionUIModel },
): FlightStatusState {
  if (isOutdated(state, action)) return state;
  // Each flight of a connection has its own subscription.
  const subscribedCodes = new Set(state.savedFlightStatusCollection.flatMap(getSegmentCodes));
  // A refresh in the background must not reset a switch that the user has just changed.
  const previousGroups = state.loading ? [] : state.flightStatusCollection.segmentCollection;
  const { result } = action;
  // With A and B subscribed, the connection B-A starts marked and B-C does not. In a background
  // refresh an earlier mark wins, even a false one, because `??` passes over just null and
  // undefined. Groups with fewer flights come first, and equal ones go by departure. The sort
  // works on the new array from `map`, so it leaves `result` alone.
  const segmentCollection = result.segmentCollection
    .map((group) => ({
      ...group,
      notifications:
        previousGroups.find(({ localId }) => localId === group.localId)?.notifications ??
        getSegmentCodes(group).every((code) => subscribedCodes.has(code)),
    }))
    .sort((a, b) => a.segments.length - b.segments.length || byDeparture(a, b));
  return { ...state, loading: false, flightStatusCollection: { ...result, segmentCollection } };
}

/**
 * `flightDate` is worked out once, when the module loads, and changes after that through
 * SET_FLIGHT_DATE.
 */
const initialState: FlightStatusState = {
  loading: false,
  flightStatusCollection: new FlightStatusCollectionUIModel(),
  updatingTripCentralFlightStatus: false,
  refreshingTripCentralFlightStatus: false,
  tripCentralFlightStatusLoading: [],
  tripCentralFlightStatusFailed: [],
  savedFlightStatusByTripCentralId: {},
  savedFlightStatusCollection: [],
  successListFlights: false,
  errorListFlights: null,
  flightDate: getToday(),
  callFailed: { subscription: false, unsubscribe: false },
};

/**
 * For `subscriptions` and `retrieval`, failures are handled under types from `actionTypes`;
 * `search` uses its own FAIL.
 */
const subscriptions = ActionTypes.RETRIEVE_TRIP_CENTRAL_FLIGHTS;
const search = ActionTypes.RETRIEVE_FLIGHT_STATUS;
const retrieval = ActionTypes.RETRIEVE_FLIGHT_STATUS_AND_SAVE_IT;

export default createReducer<FlightStatusState>()(initialState, {
  [subscriptions.START]: (state, action: ActionWith<Indicator>) => ({
    ...state,
    updatingTripCentralFlightStatus: true,
    successListFlights: false,
    errorListFlights: null,
    refreshingTripCentralFlightStatus: !!action.initTripCentralLoadingIndicator,
  }),
  [subscriptions.SUCCESS]: applySubscriptions,
  [Types.RETRIEVE_TRIP_CENTRAL_FLIGHTS_FAIL]: (
    state,
    { payload }: ActionWith<{ payload: unknown }>,
  ) => ({
    // Shows a flight again that the user has removed from the list: without a response from the
    // server, its subscription still exists.
    ...withSaved(state, state.savedFlightStatusByTripCentralId),
    successListFlights: false,
    errorListFlights: payload,
    updatingTripCentralFlightStatus: false,
    refreshingTripCentralFlightStatus: false,
  }),
  [Types.RESET_RETRIEVE_TRIP_CENTRAL_FLIGHTS]: (state) => ({
    ...state,
    successListFlights: false,
    errorListFlights: null,
  }),

  // Moves the id to the end instead of adding it twice, so a single response ends two starts for
  // the same flight. A new attempt also clears the earlier failure.
  [retrieval.START]: (state, { tripCentralId }: SubscriptionAction) => ({
    ...state,
    tripCentralFlightStatusLoading: [
      ...removeId(state.tripCentralFlightStatusLoading, tripCentralId),
      tripCentralId,
    ],
    tripCentralFlightStatusFailed: removeId(state.tripCentralFlightStatusFailed, tripCentralId),
  }),
  // Replaces what was saved under this id as a whole. `knownAt` comes from the action and is
  // undefined if the action has no `askedAt`.
  [retrieval.SUCCESS]: (
    state,
    action: SubscriptionAction & { result: FlightStatusCollectionUIModel; askedAt?: number },
  ) =>
    withSaved(endRetrieval(state, action, false), {
      ...state.savedFlightStatusByTripCentralId,
      [action.tripCentralId]: action.result.segmentCollection.map((group) => ({
        ...group,
        knownAt: action.askedAt,
      })),
    }),
  [Types.RETRIEVE_FLIGHT_STATUS_AND_SAVE_IT_FAIL]: (state, action: SubscriptionAction) =>
    endRetrieval(state, action, true),

  // `search` must be kept by reference, not copied, since `isOutdated` compares identity. The old
  // collection stays until a new result arrives.
  [search.START]: (state, action: ActionWith<SearchRequest>) => ({
    ...state,
    loading: true,
    lastSearch: { storefront: action.storefront, date: action.date, search: action.search },
    searchFailure: undefined,
  }),
  [search.SUCCESS]: applySearchResult,
  // A late failure must neither end the loading of the newer search nor be shown as its failure.
  [search.FAIL]: (state, action: SearchAction & { incident: Incident }) =>
    isOutdated(state, action)
      ? state
      : { ...state, loading: false, searchFailure: action.incident },
  [Types.SET_FLIGHT_DATE]: (state, { date }: ActionWith<{ date: string }>) => ({
    ...state,
    flightDate: date,
  }),
  // Marks a group in the search result by its `localId`. The saved flights are not touched.
  [Types.SET_FLIGHT_STATUS_NOTIFICATIONS]: (
    state,
    { segment, value }: ActionWith<{ segment: { localId: string }; value: boolean }>,
  ) => ({
    ...state,
    flightStatusCollection: {
      ...state.flightStatusCollection,
      segmentCollection: state.flightStatusCollection.segmentCollection.map((group) =>
        group.localId === segment.localId ? { ...group, notifications: value } : group,
      ),
    },
  }),

  // Takes the flight off the list but leaves it in the map, so that a failed request can bring it
  // back. The two actions below remove it from both.
  [Types.REMOVE_SAVED_FLIGHT_STATUS]: (
    state,
    { segment }: ActionWith<{ segment: { tripCentralId: string } }>,
  ) => ({
    ...state,
    savedFlightStatusCollection: state.savedFlightStatusCollection.filter(
      ({ tripCentralId }) => tripCentralId !== segment.tripCentralId,
    ),
  }),
  [Types.REMOVE_FLIGHT_STATUS_SEGMENTS_BY_TRIP_CENTRAL_ID]: (
    state,
    { tripCentralId }: SubscriptionAction,
  ) => removeSaved(state, [tripCentralId]),
  [Types.REMOVE_FLIGHT_STATUS_SEGMENTS_BY_TRIP_CENTRAL_ID_COLLECTION]: (
    state,
    { tripCentralIdCollection }: ActionWith<{ tripCentralIdCollection: string[] }>,
  ) => removeSaved(state, tripCentralIdCollection),
  [Types.REMOVE_ALL_SAVED_FLIGHT_STATUS]: (state) => ({
    ...state,
    tripCentralFlightStatusLoading: [],
    tripCentralFlightStatusFailed: [],
    savedFlightStatusCollection: [],
    savedFlightStatusByTripCentralId: {},
  }),

  // Merges the status, so `{ subscription: true }` leaves `unsubscribe` as it was.
  [Types.SUBSCRIPTION_FAILED]: (
    state,
    { status }: ActionWith<{ status: Partial<FlightStatusState['callFailed']> }>,
  ) => ({ ...state, callFailed: { ...state.callFailed, ...status } }),
  [Types.SET_UPDATING_TRIP_CENTRAL_FLIGHT_STATUS]: (
    state,
    { value }: ActionWith<{ value: boolean }>,
  ) => ({ ...state, updatingTripCentralFlightStatus: value }),
});
