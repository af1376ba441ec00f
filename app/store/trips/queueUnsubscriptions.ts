import { retryWithBackoff } from '#/config/retryWithBackoff';
import type { UserProfileUIModel } from '#/models/profile/UserProfileUIModel';
import { isTripOwnedByAnotherMember } from '#/models/trips/isTripOwnedByAnotherMember';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { QUEUE_UNSUBSCRIPTIONS } from '#/reducers/newsToEnd';
import { isFlightOfAnotherMember, type TripCentralRegistration } from '#/reducers/tripCentral';
import { removeEngagementPnr } from '#/store/api/engagementActions';
import { removeFlightStatusByTripCentralId } from '#/store/api/flightStatusActions';
import { getAllPNRFromTripCollection } from '#/store/api/reservationSelectors';
import { type AppThunk, isFailure } from '#/store/asyncActions';
import { getStorefront } from '#/store/sessionSelectors';

const unsubscribeFromFlight =
  ({ _id, flightData, deviceData }: TripCentralRegistration): AppThunk =>
  (dispatch, getState) => {
    dispatch(removeFlightStatusByTripCentralId(_id));
    void retryWithBackoff(async () => {
      const { removeTripCentralByFlightDataSilently } = await import('#/store/api/flightActions');
      const storefront = getStorefront(getState());
      const { deviceToken } = deviceData;
      return !isFailure(
        await dispatch(
          removeTripCentralByFlightDataSilently(storefront, deviceToken, { ...flightData }, {}),
        ),
      );
    });
  };

export const queueTripUnsubscriptions =
  (removedTrips: readonly PNRUIModel[]): AppThunk =>
  (dispatch) => {
    if (removedTrips.length === 0) return;
    removedTrips.forEach((pnr) => dispatch(removeEngagementPnr(pnr)));
    // Also needed for trips without subscribed flights: only the server knows whether it notifies
    // this device about their bags.
    const pnrCodes = removedTrips.map(({ pnrCode }) => pnrCode);
    dispatch({ type: QUEUE_UNSUBSCRIPTIONS, pnrCodes });
  };

export const unsubscribeFromOtherMembersTrips =
  (member: UserProfileUIModel | null, currentPnrCode?: string): AppThunk =>
  (dispatch, getState) => {
    const state = getState();
    state.tripCentral
      .filter((registration) => isFlightOfAnotherMember(registration, member?.ffNumber?.toString()))
      .forEach((registration) => dispatch(unsubscribeFromFlight(registration)));
    const storedTrips = getAllPNRFromTripCollection(state);
    dispatch(
      queueTripUnsubscriptions(
        storedTrips.filter((pnr) => isTripOwnedByAnotherMember(pnr, member, currentPnrCode)),
      ),
    );
  };
