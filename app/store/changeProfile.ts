import type { UserProfileUIModel } from '#/models/profile/UserProfileUIModel';
import { runExclusive } from '#/platform/runExclusive';
import { CANCELED, getIncidentFromAPI } from '#/services/incidents';
import { profileActionWithPreLoginIfNecessary, fetchProfile } from '#/store/api/signInActions';
import { type AppThunk, type AsyncAction, Failure, isFailure } from '#/store/asyncActions';

import { checkIsSignedIn, getMemberNumber, getStorefront, getUserToken } from './sessionSelectors';
import { suppressErrorOverlay } from './suppressErrorOverlay';

const NOT_FOUND = 404;

/** What the requests for a change of the profile need beside the change itself. */
interface MemberContext {
  storefront: string;
  userToken: string;
}

interface Change<Answer> {
  /** Makes the request, such as `addUserProfileCreditCard(storefront, card, userToken)`. */
  request: (call: MemberContext) => AsyncAction<Answer>;
  /**
   * The request depends on what the profile held before. It is read anew: another phone may have changed it, or an
   * earlier try whose answer was lost.
   */
  needsLatest?: boolean;
  /** Answers what follows once the change is made, such as a report. */
  onProfile?: (profile: UserProfileUIModel) => { type: string } | AppThunk<unknown>;
}

const send =
  <Answer extends { userProfile?: unknown }>({
    request,
    needsLatest = false,
    onProfile,
  }: Change<Answer>): AppThunk<Promise<Answer | Failure>> =>
  async (dispatch, getState) => {
    const state = getState();
    const { lastSuccessfulProfileCall, savedLogInData } = state.profile;
    const { accountNumber, password, remember } = savedLogInData;
    const storefront = getStorefront(state);
    const answer = await dispatch(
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
    // Another phone has taken it away: the profile lacks it by now.
    if (!needsLatest && isFailure(answer) && answer.incident.status === NOT_FOUND) {
      const userToken = getUserToken(getState());
      await suppressErrorOverlay(dispatch)(fetchProfile(storefront, savedLogInData, userToken));
    }
    return answer;
  };

/**
 * Changes cards, travellers, trips or data of the member who is signed in, one after the other. Each answers the whole
 * profile: what was answered late would take back what was changed since, here or at the airline.
 */
export const changeProfile =
  <Answer extends { userProfile?: unknown }>(
    change: Change<Answer>,
  ): AppThunk<Promise<Answer | Failure>> =>
  async (dispatch, getState) => {
    const member = getMemberNumber(getState());
    return runExclusive(member, async () =>
      getMemberNumber(getState()) === member
        ? dispatch(send(change))
        : new Failure(getIncidentFromAPI(CANCELED)),
    );
  };
