import type { MyTripsProfileResponseUIModel } from '#/models/profile/profileResponses';
import type { UserProfilePNRUIModel } from '#/models/profile/UserProfilePNRUIModel';
import type { TripsCollectionState } from '#/reducers/tripsCollection';
import type { Reservation } from '#/models/trips/Reservation';
import { LocalNotificationsResolver } from '#/services/LocalNotificationsResolver';
import {
  UPDATE_LEG_TIME_STATUS_COLLECTION,
  tripCollectionActionTypes as Types,
} from '#/services/actionTypes';
import type { AppThunk } from '#/store/asyncActions';

/** Drops a reservation from the stored trips, and the reminders of its legs with it. */
export const removeTrip =
  (pnr: Reservation): AppThunk =>
  (dispatch) => {
    LocalNotificationsResolver.getInstance().cancelScheduledNotificationForPnr(pnr);
    dispatch({ type: Types.REMOVE_TRIP, payload: pnr });
  };

export const cleanOldPNRs = (trips: TripsCollectionState) =>
  ({ type: Types.CLEAN_OLD_PNRS, payload: trips }) as const;

/** Merges trips of the member's profile into the stored ones. */
export const retrieveUserProfileTripsCollection =
  (payload: { state?: unknown; myTrips: readonly UserProfilePNRUIModel[] }): AppThunk =>
  (dispatch) => {
    dispatch({
      type: Types.RETRIEVE_USER_PROFILE_TRIPS_COLLECTION,
      payload: { myTrips: payload.myTrips },
    });
  };

/** Has the check-in times of all stored legs worked out anew. */
export const updateLegTimeStatusCollection = (tripsCollection: TripsCollectionState) =>
  ({ type: UPDATE_LEG_TIME_STATUS_COLLECTION, payload: tripsCollection }) as const;

/** The trips of a member's profile that are not among the stored ones. */
export const getTripsOutOfSyncWithTripsCollection = (
  tripsCollection: TripsCollectionState,
  profileAnswer?: MyTripsProfileResponseUIModel | null,
): UserProfilePNRUIModel[] =>
  (profileAnswer?.userProfile?.myTrips?.getAllPNR() ?? []).filter(
    ({ pnrCode, lastName }) =>
      !tripsCollection.some((trip) => {
        const stored = trip?.getPNRByIndex(0);
        return stored?.pnrCode === pnrCode && stored.lastName === lastName;
      }),
  );
