import { toDate } from '#/config/dates/dateLibrary';
import type { MyTripsProfileResponseUIModel } from '#/models/profile/profileResponses';
import type { UserProfilePNRUIModel } from '#/models/profile/UserProfilePNRUIModel';
import { now } from '#/platform/clock';
import type { TripsCollectionState } from '#/reducers/tripsCollection';
import { isSameName } from '#/models/trips/accentFolding';
import { EXPIRED_HOLD_HOURS, hasReservationEnded } from '#/models/trips/onHold';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import type { Reservation } from '#/models/trips/Reservation';
import { LocalNotificationsResolver } from '#/services/LocalNotificationsResolver';
import { tripCollectionActionTypes as Types } from '#/reducers/actionTypes';
import type { AppThunk } from '#/store/asyncActions';

export const removeTrip =
  (pnr: Reservation): AppThunk =>
  (dispatch) => {
    LocalNotificationsResolver.getInstance().cancelScheduledNotificationForPnr(pnr);
    dispatch({ type: Types.REMOVE_TRIP, payload: pnr });
  };

export const cleanOldPNRs = (trips: TripsCollectionState) =>
  ({ type: Types.CLEAN_OLD_PNRS, payload: trips }) as const;

export const removeOrphanedTripData = () => ({ type: Types.REMOVE_ORPHANED_TRIP_DATA }) as const;

const changeTrip = (pnrCode: string, changes: Partial<PNRUIModel>) =>
  ({ type: Types.CHANGE_TRIP, pnrCode, changes }) as const;

export const expireHold = (pnrCode: string) =>
  changeTrip(pnrCode, { hoursToExpire: EXPIRED_HOLD_HOURS, hoursReadAt: now().getTime() });

/**
 * Stores a new booking as a hold. Call it if its trip doesn't tell whether it is paid for: a summary
 * has no status, and an unpaid trip that has ended has the same one as a canceled paid trip.
 */
export const markAsHold = ({ pnrCode, reservationStatus }: PNRUIModel) =>
  changeTrip(pnrCode, {
    reservationStatus: 'ON_HOLD',
    ...(hasReservationEnded(reservationStatus) && { hoursToExpire: EXPIRED_HOLD_HOURS }),
  });

/** Call it when the stored data of a trip is final, because the airline has deleted the trip. */
export const markTripAsCurrent = (pnrCode: string) =>
  changeTrip(pnrCode, { updatedTime: toDate() });

export const rejectLastName = (pnrCode: string, rejectedLastName: string) =>
  changeTrip(pnrCode, { rejectedLastName });

export const retrieveUserProfileTripsCollection = (payload: {
  myTrips: readonly UserProfilePNRUIModel[];
  owner?: string;
}) => ({ type: Types.RETRIEVE_USER_PROFILE_TRIPS_COLLECTION, payload }) as const;

export const getTripsOutOfSyncWithTripsCollection = (
  tripsCollection: TripsCollectionState,
  profileResponse?: MyTripsProfileResponseUIModel | null,
): UserProfilePNRUIModel[] =>
  (profileResponse?.userProfile?.myTrips?.getAllPNR() ?? []).filter(
    ({ pnrCode, lastName }) =>
      !tripsCollection.some((trip) => {
        const stored = trip.getByPNRCode(pnrCode);
        return stored !== undefined && isSameName(stored.lastName, lastName);
      }),
  );
