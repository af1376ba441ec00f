import { FlightStatusActionTypes as Types } from '#/reducers/actionTypes';
import type { FlightStatusGroup, SavedFlightStatus } from '#/reducers/flightStatus';

export const removeAllSavedFlightStatus = () =>
  ({ type: Types.REMOVE_ALL_SAVED_FLIGHT_STATUS }) as const;

export const removeFlightStatusByTripCentralId = (tripCentralId: string) =>
  ({ type: Types.REMOVE_FLIGHT_STATUS_SEGMENTS_BY_TRIP_CENTRAL_ID, tripCentralId }) as const;

export const removeFlightStatusByTripCentralIdCollection = (tripCentralIdCollection: string[]) =>
  ({
    type: Types.REMOVE_FLIGHT_STATUS_SEGMENTS_BY_TRIP_CENTRAL_ID_COLLECTION,
    tripCentralIdCollection,
  }) as const;

export const removeSavedFlightStatus = (segment: SavedFlightStatus) =>
  ({ type: Types.REMOVE_SAVED_FLIGHT_STATUS, segment }) as const;

export const resetRetrieveTripCentralFlights = () =>
  ({ type: Types.RESET_RETRIEVE_TRIP_CENTRAL_FLIGHTS }) as const;

export const retrieveFlightStatusAndSavedItFail = (
  tripCentralId: string,
  initTripCentralLoadingIndicator = false,
) =>
  ({
    type: Types.RETRIEVE_FLIGHT_STATUS_AND_SAVE_IT_FAIL,
    tripCentralId,
    initTripCentralLoadingIndicator,
  }) as const;

export const retrieveTripCentralFlightsFail = (
  initTripCentralLoadingIndicator = false,
  payload?: unknown,
) =>
  ({
    type: Types.RETRIEVE_TRIP_CENTRAL_FLIGHTS_FAIL,
    initTripCentralLoadingIndicator,
    payload,
  }) as const;

export const setFlightDate = (date: string) => ({ type: Types.SET_FLIGHT_DATE, date }) as const;

export const setFlightStatusNotification = (segment: FlightStatusGroup, value: boolean) =>
  ({ type: Types.SET_FLIGHT_STATUS_NOTIFICATIONS, segment, value }) as const;

interface SubscriptionCallStatus {
  subscription?: boolean;
  unsubscribe?: boolean;
}

export const setSubscriptionCallStatus = (status: SubscriptionCallStatus) =>
  ({ type: Types.SUBSCRIPTION_FAILED, status }) as const;

export const setUpdatingTripCentralFlightStatus = (value: boolean) =>
  ({ type: Types.SET_UPDATING_TRIP_CENTRAL_FLIGHT_STATUS, value }) as const;
