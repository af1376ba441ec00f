import { keepTrying } from '#/config/keepTrying';
import type { UserProfileUIModel } from '#/models/profile/UserProfileUIModel';
import { isOfAnother } from '#/models/trips/isOfAnother';
import { NEWS_ARE_OVER } from '#/reducers/newsToEnd';
import { listFollowedTrips } from '#/reducers/tripCentral';
import { removeEngagementPnr } from '#/store/api/engagementActions';
import type { AppThunk } from '#/store/asyncActions';

/**
 * The trips that another member has left here go when somebody else signs in. Nobody here hears of them any more, nor does
 * the marketing service under the new name.
 */
export const endNewsOfAnother =
  (member: UserProfileUIModel | null): AppThunk =>
  (dispatch, getState) => {
    const { tripsCollection, tripCentral } = getState();
    const leaving = tripsCollection
      .flatMap((trip) => trip.getAllPNR())
      .filter((pnr) => isOfAnother(pnr, member));
    leaving.forEach((pnr) => dispatch(removeEngagementPnr(pnr)));
    const pnrCodes = listFollowedTrips(tripCentral).filter((code) =>
      leaving.some(({ pnrCode }) => pnrCode === code),
    );
    if (pnrCodes.length === 0) return;
    dispatch({ type: NEWS_ARE_OVER, pnrCodes });
    void keepTrying(async () => {
      const { endNews } = await import('./endNews');
      return dispatch(endNews());
    });
  };
