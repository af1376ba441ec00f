import getFlightDataForNotification from '#/models/trips/getFlightDataForNotification';
import type { FlightStatusGroup, SavedFlightStatus } from '#/reducers/flightStatus';
import { getDeviceDataForNotification } from '#/services/pushRegistration';
import { addTripCentralFlight, removeTripCentralByFlightData } from '#/store/api/flightActions';
import {
  removeSavedFlightStatus,
  setFlightStatusNotification,
  setUpdatingTripCentralFlightStatus,
} from '#/store/api/flightStatusActions';
import { type AppThunk, isFailure } from '#/store/asyncActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';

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

/** Whether a flight stands on the list of those that are followed. */
export const isSaved = (flight: FlightStatusGroup): flight is SavedFlightStatus =>
  'tripCentralId' in flight;

/** Sends one request for each flight, and answers whether all went well. */
const sendSubscriptions =
  (group: FlightStatusGroup, isFollowed: boolean): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const { storefront, language } = getState();
    const device = await getDeviceDataForNotification(storefront.storefront, language.language);
    if (!device.deviceToken) {
      dispatch(setUpdatingTripCentralFlightStatus(false));
      return false;
    }
    if (!isFollowed && isSaved(group)) dispatch(removeSavedFlightStatus(group));
    const { departureAirport, arrivalAirport } = group.segments[0]!.segment;
    dispatch(
      TrackingActions.trackEventFlightStatusSubscription({
        actionType: isFollowed,
        origin: departureAirport,
        destination: arrivalAirport,
      }),
    );
    const answers = await Promise.all(
      group.segments
        .map(getFlightDataForNotification)
        .map((flight) =>
          isFollowed ? dispatch(subscribe(flight, device)) : dispatch(unsubscribe(flight, device)),
        ),
    );
    return !answers.some(isFailure);
  };

/**
 * Has the device notified of a flight and its connections, or no longer, when it leaves the list of those. Answers
 * false when that failed; the flight then stands as before. Either way the followed flights are read anew.
 */
export const setFlightSubscription =
  (group: FlightStatusGroup, isFollowed: boolean): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    dispatch(setFlightStatusNotification(group, isFollowed));
    dispatch(setUpdatingTripCentralFlightStatus(true));
    const isDone = await dispatch(sendSubscriptions(group, isFollowed));
    if (!isDone) dispatch(setFlightStatusNotification(group, !isFollowed));
    return isDone;
  };
