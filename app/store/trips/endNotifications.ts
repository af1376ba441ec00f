import type { UserProfileUIModel } from '#/models/profile/UserProfileUIModel';
import { isTripOwnedByAnotherMember } from '#/models/trips/isTripOwnedByAnotherMember';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { isFlightOfAnotherMember, type TripCentralRegistration } from '#/reducers/tripCentral';
import type { AppThunk } from '#/store/asyncActions';
import { getStorefront } from '#/store/sessionSelectors';
import { removeEngagementPnr } from '#/store/tracking/engagementActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';

import { removeFlightStatusByTripCentralId } from './flightStatusActions';
import { getAllPNRFromTripCollection } from './reservationSelectors';

const unsubscribeFromFlight =
  ({ _id, flightData, deviceData }: TripCentralRegistration): AppThunk<Promise<unknown>> =>
  async (dispatch, getState) => {
    dispatch(removeFlightStatusByTripCentralId(_id));
    const { removeTripCentralByFlightDataSilently } = await import('#/store/api/flightActions');
    const storefront = getStorefront(getState());
    const { deviceToken } = deviceData;
    return dispatch(
      removeTripCentralByFlightDataSilently(storefront, deviceToken, { ...flightData }, {}),
    );
  };

/**
 * Ends the notifications about trips that leave the device. Also needed for trips without subscribed
 * flights: only the server knows whether it notifies this device about their bags.
 */
export const endNotifications =
  (pnrCodes: readonly string[]): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const { unsubscribeFromTrip } = await import('./tripActions');
    // One after another, because each request fetches the subscriptions again.
    for (const pnrCode of new Set(pnrCodes)) await dispatch(unsubscribeFromTrip({ pnrCode }));
  };

export const endTripNotifications =
  (removedTrips: readonly PNRUIModel[]): AppThunk =>
  (dispatch) => {
    if (removedTrips.length === 0) return;
    removedTrips.forEach((pnr) => dispatch(removeEngagementPnr(pnr)));
    dispatch(TrackingActions.trackEventUpdateEngagementSegments());
    void dispatch(endNotifications(removedTrips.map(({ pnrCode }) => pnrCode)));
  };

export const unsubscribeFromOtherMembersTrips =
  (member: UserProfileUIModel | null, currentPnrCode?: string): AppThunk =>
  (dispatch, getState) => {
    const state = getState();
    state.tripCentral
      .filter((registration) => isFlightOfAnotherMember(registration, member?.ffNumber?.toString()))
      .forEach((registration) => void dispatch(unsubscribeFromFlight(registration)));
    const storedTrips = getAllPNRFromTripCollection(state);
    dispatch(
      endTripNotifications(
        storedTrips.filter((pnr) => isTripOwnedByAnotherMember(pnr, member, currentPnrCode)),
      ),
    );
  };
