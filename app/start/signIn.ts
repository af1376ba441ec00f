import { getMonthsSinceDate } from '#/services/elapsedTime';
import type { RootState } from '#/store/asyncActions';
import { checkIsSignedIn } from '#/store/sessionSelectors';

const RECENT_MONTHS = 3;

export const checkHasRecentProfileActivity = ({ profile }: RootState): boolean => {
  const months = getMonthsSinceDate(profile.lastSuccessfulProfileCall);
  return typeof months === 'number' && months < RECENT_MONTHS;
};

export const checkRemembersLoginData = ({ profile }: RootState): boolean =>
  profile.savedLogInData.remember;

export const checkIsGuestOrLoggedIn = (state: RootState): boolean =>
  state.kx.user.isGuest || checkIsSignedIn(state);
