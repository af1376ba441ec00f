import type { UserProfileUIModel } from '#/models/profile/UserProfileUIModel';
import { runExclusive } from '#/platform/runExclusive';
import { CANCELED, getIncidentFromAPI } from '#/services/incidents';
import { profileActionWithPreLoginIfNecessary, fetchProfile } from '#/store/api/signInActions';
import { type AppThunk, type AsyncAction, Failure, isFailure } from '#/store/asyncActions';
import { restrictDispatch } from '#/store/restrictDispatch';
import {
  checkIsSignedIn,
  getMemberNumber,
  getStorefront,
  getUserToken,
} from '#/store/sessionSelectors';

const NOT_FOUND = 404;

interface MemberContext {
  storefront: string;
  userToken: string;
}

interface Change<Result> {
  request: (call: MemberContext) => AsyncAction<Result>;
  /**
   * Set if the request depends on the stored profile. The profile is then fetched first, because
   * another device may have changed it, or an earlier attempt whose response was lost.
   */
  needsLatest?: boolean;
  onProfile?: (profile: UserProfileUIModel) => { type: string } | AppThunk<unknown>;
}

const send =
  <Result extends { userProfile?: unknown }>({
    request,
    needsLatest = false,
    onProfile,
  }: Change<Result>): AppThunk<Promise<Result | Failure>> =>
  async (dispatch, getState) => {
    const state = getState();
    const { lastSuccessfulProfileCall, savedLogInData } = state.profile;
    const { accountNumber, password, remember } = savedLogInData;
    const storefront = getStorefront(state);
    const result = await dispatch(
      profileActionWithPreLoginIfNecessary(
        needsLatest || !checkIsSignedIn(state) ? null : lastSuccessfulProfileCall,
        (userToken) => request({ storefront, userToken }),
        getUserToken(state),
        storefront,
        accountNumber ?? '',
        password ?? '',
        remember,
        onProfile,
      ),
    );
    // Another device has already removed the item, so fetch the profile without it.
    if (!needsLatest && isFailure(result) && result.incident.status === NOT_FOUND) {
      const userToken = getUserToken(getState());
      await restrictDispatch(dispatch, { showsFailure: false })(
        fetchProfile(storefront, savedLogInData, userToken),
      );
    }
    return result;
  };

/**
 * Changes cards, travelers, trips or data of the signed-in member, one change at a time. Each
 * response contains the whole profile, so a late one would undo changes that were made since.
 */
export const changeProfile =
  <Result extends { userProfile?: unknown }>(
    change: Change<Result>,
  ): AppThunk<Promise<Result | Failure>> =>
  async (dispatch, getState) => {
    const member = getMemberNumber(getState());
    return runExclusive(member, async () =>
      getMemberNumber(getState()) === member
        ? dispatch(send(change))
        : new Failure(getIncidentFromAPI(CANCELED)),
    );
  };
