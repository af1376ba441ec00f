import getFlightDataForNotification from '#/models/trips/getFlightDataForNotification';
import type { FlightStatusGroup, SavedFlightStatus } from '#/reducers/flightStatus';
import { getDeviceDataForNotification } from '#/services/pushRegistration';
import { addTripCentralFlight, removeTripCentralByFlightData } from '#/store/api/flightActions';
import { type AppThunk, isFailure } from '#/store/asyncActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';
import {
  removeSavedFlightStatus,
  setFlightStatusNotification,
  setUpdatingTripCentralFlightStatus,
} from '#/store/trips/flightStatusActions';

type Device = Awaited<ReturnType<typeof getDeviceDataForNotification>>;
type Flight = ReturnType<typeof getFlightDataForNotification>;

const subscribe =
  (flight: Flight, device: Device): AppThunk<Promise<unknown>> =>
  (dispatch, getState) => {
    const { userProfile, userToken } = getState().profile.profileData;
    return dispatch(
      addTripCentralFlight(
        device.store,
        flight,
        device,
        userProfile?.passengerData.email,
        String(userProfile?.ffNumber ?? ''),
        userToken,
      ),
    );
  };

const unsubscribe = (
  { number, departureDate, arrivalDate }: Flight,
  { status: _status, type: _type, ...device }: Device,
) =>
  removeTripCentralByFlightData(
    device.store,
    device.deviceToken,
    { number, departureDate, arrivalDate },
    device,
  );

export const isSaved = (flight: FlightStatusGroup): flight is SavedFlightStatus =>
  'tripCentralId' in flight;

const sendSubscriptions =
  (group: FlightStatusGroup, shouldSubscribe: boolean): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const { storefront, language } = getState();
    const device = await getDeviceDataForNotification(storefront.storefront, language.language);
    if (!device.deviceToken) {
      dispatch(setUpdatingTripCentralFlightStatus(false));
      return false;
    }
    if (!shouldSubscribe && isSaved(group)) dispatch(removeSavedFlightStatus(group));
    const { departureAirport, arrivalAirport } = group.segments[0]!.segment;
    dispatch(
      TrackingActions.trackEventFlightStatusSubscription({
        actionType: shouldSubscribe,
        origin: departureAirport,
        destination: arrivalAirport,
      }),
    );
    const results = await Promise.all(
      group.segments
        .map(getFlightDataForNotification)
        .map((flight) =>
          shouldSubscribe
            ? dispatch(subscribe(flight, device))
            : dispatch(unsubscribe(flight, device)),
        ),
    );
    return !results.some(isFailure);
  };

/**
 * Subscribes this device to the notifications of a flight and its connections, or unsubscribes it.
 * Resolves with false if that fails: the switch then returns to its previous position. After each
 * request, the list of subscribed flights is fetched again. Without a push token, no request is
 * sent.
 */
export const setFlightSubscription =
  (group: FlightStatusGroup, shouldSubscribe: boolean): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    dispatch(setFlightStatusNotification(group, shouldSubscribe));
    dispatch(setUpdatingTripCentralFlightStatus(true));
    const isDone = await dispatch(sendSubscriptions(group, shouldSubscribe));
    if (!isDone) dispatch(setFlightStatusNotification(group, !shouldSubscribe));
    return isDone;
  };
