import { retryWithBackoff } from '#/config/retryWithBackoff';
import type { UserProfileUIModel } from '#/models/profile/UserProfileUIModel';
import { isTripOwnedByAnotherMember } from '#/models/trips/isTripOwnedByAnotherMember';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { NEWS_ARE_OVER } from '#/reducers/newsToEnd';
import { isFlightOfAnotherMember, type TripCentralRegistration } from '#/reducers/tripCentral';
import { removeEngagementPnr } from '#/store/api/engagementActions';
import { removeFlightStatusByTripCentralId } from '#/store/api/flightStatusActions';
import { getAllPNRFromTripCollection } from '#/store/api/reservationSelectors';
import { type AppThunk, isFailure } from '#/store/asyncActions';
import { getStorefront } from '#/store/sessionSelectors';

/** Ends the news of a flight that somebody has followed on its own. */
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

/** Trips leave this device. Nobody here hears of them any more, nor does the marketing service. */
export const queueTripUnsubscriptions =
  (leaving: readonly PNRUIModel[]): AppThunk =>
  (dispatch) => {
    if (leaving.length === 0) return;
    leaving.forEach((pnr) => dispatch(removeEngagementPnr(pnr)));
    // Also where no flight is followed: the airline alone knows whether the phone hears of the bags.
    const pnrCodes = leaving.map(({ pnrCode }) => pnrCode);
    dispatch({ type: NEWS_ARE_OVER, pnrCodes });
  };

/** The trips and flights that another member has left here go when somebody else signs in, but for the trip in hand. */
export const unsubscribeFromOtherMembersTrips =
  (member: UserProfileUIModel | null, inHand?: string): AppThunk =>
  (dispatch, getState) => {
    const state = getState();
    state.tripCentral
      .filter((followed) => isFlightOfAnotherMember(followed, member?.ffNumber?.toString()))
      .forEach((followed) => dispatch(unsubscribeFromFlight(followed)));
    const held = getAllPNRFromTripCollection(state);
    dispatch(
      queueTripUnsubscriptions(
        held.filter((pnr) => isTripOwnedByAnotherMember(pnr, member, inHand)),
      ),
    );
  };
