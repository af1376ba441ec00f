import type { MyTripsProfileResponseUIModel } from '#/models/profile/profileResponses';
import type { UserProfilePNRUIModel } from '#/models/profile/UserProfilePNRUIModel';
import { now } from '#/platform/clock';
import type { TripsCollectionState } from '#/reducers/tripsCollection';
import { isSameName } from '#/models/trips/accentFolding';
import type { Reservation } from '#/models/trips/Reservation';
import { LocalNotificationsResolver } from '#/services/LocalNotificationsResolver';
import { tripCollectionActionTypes as Types } from '#/reducers/actionTypes';
import type { AppThunk } from '#/store/asyncActions';

/** Drops a reservation from the stored trips, and the reminders of its legs with it. */
export const removeTrip =
  (pnr: Reservation): AppThunk =>
  (dispatch) => {
    LocalNotificationsResolver.getInstance().cancelScheduledNotificationForPnr(pnr);
    dispatch({ type: Types.REMOVE_TRIP, payload: pnr });
  };

/** Keeps these trips, and no others. */
export const cleanOldPNRs = (trips: TripsCollectionState) =>
  ({ type: Types.CLEAN_OLD_PNRS, payload: trips }) as const;

/** Of trips that are gone nothing stays: no names, passes, papers or what was declared. */
export const removeOrphanedTripData = () => ({ type: Types.FORGET_LEFTOVERS }) as const;

/** Nobody has paid a held trip in time: the airline has it no longer. */
export const expireHold = (pnrCode: string) =>
  ({ type: Types.END_HOLD, payload: { pnrCode, hoursReadAt: now().getTime() } }) as const;

/** Merges trips of the member's profile into the stored ones. */
export const retrieveUserProfileTripsCollection = (payload: {
  myTrips: readonly UserProfilePNRUIModel[];
  /** The member's number. */
  owner?: string;
}) => ({ type: Types.RETRIEVE_USER_PROFILE_TRIPS_COLLECTION, payload }) as const;

/** The trips of a member's profile that are not among the stored ones. */
export const getTripsOutOfSyncWithTripsCollection = (
  tripsCollection: TripsCollectionState,
  profileAnswer?: MyTripsProfileResponseUIModel | null,
): UserProfilePNRUIModel[] =>
  (profileAnswer?.userProfile?.myTrips?.getAllPNR() ?? []).filter(
    ({ pnrCode, lastName }) =>
      !tripsCollection.some((trip) => {
        const stored = trip.getByPNRCode(pnrCode);
        return stored !== undefined && isSameName(stored.lastName, lastName);
      }),
  );
