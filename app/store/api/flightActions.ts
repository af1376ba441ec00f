import dayjs from '#/config/dates/dateLibrary';
import type { BaseModel } from '#/models/base/BaseModel';
import { needsStatusUpdate } from '#/reducers/flightStatus';
import type { TripCentralRegistration } from '#/reducers/tripCentral';
import { ApiService } from '#/services/ApiService';
import type { SubscribedFlight } from '#/services/api/tripCentral';
import type { FlightStatusQuery } from '#/services/api/reservations';
import { getIncidentFromAPI } from '#/services/incidents';
import type { NotificationDevice } from '#/services/pushRegistration';
import {
  ActionTypes,
  type AppDispatch,
  type AppThunk,
  Failure,
  isFailure,
  type StoreAccess,
} from '#/store/asyncActions';
import { now } from '#/platform/clock';
import { TrackingActions } from '#/store/tracking/TrackingActions';
import {
  removeFlightStatusByTripCentralId,
  retrieveFlightStatusAndSavedItFail,
  retrieveTripCentralFlightsFail,
  setSubscriptionCallStatus,
  setUpdatingTripCentralFlightStatus,
} from '#/store/trips/flightStatusActions';

import { isSameOwner, isUnchanged, retryable, withFailureHandler } from './asyncHelpers';

type OnError = (error: unknown) => void;

const noop: OnError = () => {};

interface UnsubscribeResult {
  hasError?: string;
}

const createUnsubscribeAction = (
  storefront: string,
  deviceToken: string,
  flightData: SubscribedFlight,
  deviceData: Partial<NotificationDevice>,
) => ({
  type: ActionTypes.REMOVE_TRIP_CENTRAL_FLIGHT_DATA,
  storefront,
  flightData,
  getPromise: () =>
    ApiService.removeTripCentralByFlightData(storefront, deviceToken, flightData, deviceData),
});

export const retrieveFlightStatus = retryable(
  (storefront: string, date: string, search: FlightStatusQuery) => ({
    type: ActionTypes.RETRIEVE_FLIGHT_STATUS,
    failureShownBy: 'screen' as const,
    storefront,
    date,
    search,
    getPromise: () => ApiService.getFlightStatus(storefront, date, search),
  }),
);

export const removeTripCentralByFlightDataSilently = retryable(
  (
    storefront: string,
    deviceToken: string,
    flightData: SubscribedFlight,
    deviceData: Partial<NotificationDevice>,
  ) =>
    withFailureHandler(createUnsubscribeAction(storefront, deviceToken, flightData, deviceData), {
      isTracked: false,
      onFailure: () => undefined,
    }),
);

export const retrieveFlightStatusAndSavedIt = retryable(
  (
    storefront: string,
    date: string,
    search: FlightStatusQuery,
    tripCentralId: string,
    initTripCentralLoadingIndicator: boolean = false,
  ) =>
    withFailureHandler(
      {
        type: ActionTypes.RETRIEVE_FLIGHT_STATUS_AND_SAVE_IT,
        storefront,
        date,
        search,
        tripCentralId,
        initTripCentralLoadingIndicator,
        askedAt: now().getTime(),
        getPromise: () => ApiService.getFlightStatus(storefront, date, search),
        // The user may unsubscribe from the flight meanwhile.
        isCurrent: isUnchanged(({ tripCentral }) =>
          tripCentral.some(({ _id }) => _id === tripCentralId),
        ),
      },
      {
        isTracked: false,
        onFailure: ({ store }) =>
          store.dispatch(
            retrieveFlightStatusAndSavedItFail(tripCentralId, initTripCentralLoadingIndicator),
          ),
      },
    ),
);

export const retrieveTripCentralFlights = retryable(
  (storefront: string, deviceToken: string, initTripCentralLoadingIndicator: boolean = false) => ({
    type: ActionTypes.RETRIEVE_TRIP_CENTRAL_FLIGHTS,
    storefront,
    deviceToken,
    initTripCentralLoadingIndicator,
    getPromise: () => ApiService.retrieveTripCentralFlights(storefront, deviceToken),
    isCurrent: isSameOwner,
  }),
);

/**
 * Refreshes the status of the flights that leave or land within about two days, and removes that of
 * the others.
 */
function refreshSubscribedFlights(
  dispatch: AppDispatch,
  registrations: readonly TripCentralRegistration[],
  storefront: string,
  initTripCentralLoadingIndicator: boolean,
) {
  for (const registration of registrations) {
    const { _id, flightData } = registration;
    if (!needsStatusUpdate(registration)) {
      dispatch(removeFlightStatusByTripCentralId(_id));
      continue;
    }
    const date = dayjs(flightData.departureDate).format('YYYY-MM-DD');
    const search = { flightNumber: flightData.number, date };
    void dispatch(
      retrieveFlightStatusAndSavedIt(
        storefront,
        date,
        search,
        _id,
        initTripCentralLoadingIndicator,
      ),
    );
  }
}

export const retrieveTripCentralAndFlightStatusFlights =
  (
    storefront: string,
    deviceToken: string,
    initTripCentralLoadingIndicator: boolean = false,
  ): AppThunk<Promise<BaseModel | Failure>> =>
  async (dispatch) => {
    const request = retrieveTripCentralFlights(
      storefront,
      deviceToken,
      initTripCentralLoadingIndicator,
    );
    const result = await dispatch(
      withFailureHandler<BaseModel, typeof request>(
        {
          ...request,
          getPromise: async () => {
            const record = await request.getPromise();
            if (Array.isArray(record._data)) return record;
            throw { msg: 'The list of followed flights cannot be read' };
          },
        },
        {
          onFailure: ({ error }) =>
            dispatch(retrieveTripCentralFlightsFail(initTripCentralLoadingIndicator, error)),
        },
      ),
    );
    if (isFailure(result)) dispatch(setUpdatingTripCentralFlightStatus(false));
    else {
      const registrations = result._data as TripCentralRegistration[];
      refreshSubscribedFlights(
        dispatch,
        registrations,
        storefront,
        initTripCentralLoadingIndicator,
      );
    }
    return result;
  };

export const addTripCentralFlight =
  (
    storefront: string,
    flightData: SubscribedFlight,
    deviceData: NotificationDevice,
    email?: string,
    ffNumber?: string,
    ffToken?: string,
    onError: OnError = noop,
  ): AppThunk<Promise<BaseModel | Failure>> =>
  async (dispatch) => {
    const action = {
      type: ActionTypes.ADD_TRIP_CENTRAL_FLIGHT,
      storefront,
      flightData,
      getPromise: () =>
        ApiService.addTripCentralFlight(
          storefront,
          flightData,
          deviceData,
          email,
          ffNumber,
          ffToken,
        ),
    };
    const result = await dispatch(
      withFailureHandler(action, {
        isTracked: false,
        onFailure: ({ error }) => {
          dispatch(setSubscriptionCallStatus({ subscription: true }));
          onError(error);
        },
      }),
    );
    void dispatch(retrieveTripCentralAndFlightStatusFlights(storefront, deviceData.deviceToken));
    return result;
  };

export const addTripCentralPNR =
  (
    storefront: string,
    pnrCode: string,
    deviceData: NotificationDevice,
    email?: string,
    ffNumber?: string,
    ffToken?: string,
    onError: OnError = noop,
  ): AppThunk<Promise<BaseModel | Failure>> =>
  async (dispatch) => {
    const action = {
      type: ActionTypes.ADD_TRIP_CENTRAL_PNR,
      storefront,
      pnrCode,
      getPromise: () =>
        ApiService.addTripCentralPNR(storefront, pnrCode, deviceData, email, ffNumber, ffToken),
    };
    const result = await dispatch(
      withFailureHandler(action, {
        isTracked: false,
        onFailure: ({ error }) => onError(error),
      }),
    );
    if (!isFailure(result)) {
      await dispatch(retrieveTripCentralAndFlightStatusFlights(storefront, deviceData.deviceToken));
    }
    return result;
  };

/**
 * Resolves with {hasError: text} if the device is still subscribed to the flights of the
 * reservation.
 */
export const removeTripCentralByPNR = retryable(
  (storefront: string, deviceToken: string, pnrCode: string, onError: OnError = noop) => ({
    type: ActionTypes.REMOVE_TRIP_CENTRAL_PNR,
    storefront,
    pnrCode,
    getPromise: async (_state: unknown, { dispatch }: StoreAccess): Promise<UnsubscribeResult> => {
      try {
        await ApiService.removeTripCentralByPNR(storefront, deviceToken, pnrCode);
        void dispatch(retrieveTripCentralAndFlightStatusFlights(storefront, deviceToken));
        return {};
      } catch (error) {
        dispatch(setSubscriptionCallStatus({ unsubscribe: true }));
        onError(error);
        const incident = getIncidentFromAPI(error, ActionTypes.REMOVE_TRIP_CENTRAL_PNR.START);
        dispatch(TrackingActions.trackEventAPIError({ incident }));
        return { hasError: incident.errorMsg || String(incident.code) };
      }
    },
  }),
);

export const removeTripCentralByFlightData =
  (
    storefront: string,
    deviceToken: string,
    flightData: SubscribedFlight,
    deviceData: Partial<NotificationDevice>,
    onError: OnError = noop,
  ): AppThunk<Promise<unknown>> =>
  async (dispatch, getState) => {
    const result = await dispatch(
      withFailureHandler(createUnsubscribeAction(storefront, deviceToken, flightData, deviceData), {
        isTracked: false,
        onFailure: ({ error }) => {
          dispatch(setSubscriptionCallStatus({ unsubscribe: true }));
          if (getState().network.isConnected) onError(error);
        },
      }),
    );
    void dispatch(retrieveTripCentralAndFlightStatusFlights(storefront, deviceToken));
    return result;
  };
