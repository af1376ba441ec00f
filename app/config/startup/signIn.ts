/*
 * Answers yes-or-no questions about the stored sign-in from the Redux state, tolerating parts that
 * are absent.
 */
import { getMonthsSinceDate } from '#/services/elapsedTime';

/** What is kept of a sign-in, as far as the start needs it. */
export interface SignInState {
  kx: { user: { isGuest: boolean } };
  profile: {
    profileData?: { userToken?: string | null } | null;
    savedLogInData?: { remember?: boolean } | null;
    lastSuccessfulProfileCall?: Date | string | number | null;
  };
}

/**
 * An exclusive limit: 2 months still count as recent, 3 do not.
 */
const RECENT_MONTHS = 3;

export const checkHasRecentProfileActivity = (state?: SignInState): boolean => {
  const months = getMonthsSinceDate(state?.profile.lastSuccessfulProfileCall);
  // Anything but a number, as when no age can be told, counts as not recent.
  return typeof months === 'number' && months < RECENT_MONTHS;
};

export const checkRemembersLoginData = (state?: SignInState): boolean =>
  state?.profile.savedLogInData?.remember ?? false;

/**
 * An empty token counts as none, just like null or a missing profile.
 */
export const checkHasStoredCredentials = (state?: SignInState): boolean =>
  Boolean(state?.profile.profileData?.userToken);

export const checkIsGuestOrLoggedIn = (state: SignInState): boolean =>
  state.kx.user.isGuest || checkHasStoredCredentials(state);
