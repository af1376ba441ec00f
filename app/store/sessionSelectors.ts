import type { StorefrontData } from '#/reducers/storefront';
import type { RootState } from '#/store/asyncActions';

// Who uses the app, where and in which language. Everybody asks here; tokens are for thunks alone.

export const getStorefront = ({ storefront }: RootState): string => storefront.storefront;

export const getLanguage = ({ language }: RootState): string => language.language;

/** The market and the language as the airline's addresses name them, such as `es-mx`. */
export const getSiteMarket = (state: RootState): string =>
  `${getLanguage(state)}-${getStorefront(state)}`;

/** The market's settings in the app's language, where the content service has any. */
export const getStorefrontData = (state: RootState): StorefrontData | undefined =>
  state.storefront.storefrontConfig[getStorefront(state)]?.[getLanguage(state)];

/** Whether a member is signed in. One who is just signing out is not. */
export const checkIsSignedIn = ({ profile }: RootState): boolean =>
  Boolean(profile.profileData.userToken) && !profile.isSigningOut;

/** Whether somebody may sign in. While a member is signing out that would be undone at its end. */
export const checkIsGuest = ({ profile }: RootState): boolean => !profile.profileData.userToken;

/** The profile of the member who is signed in. */
export const getMember = (state: RootState) =>
  checkIsSignedIn(state) ? state.profile.profileData.userProfile : null;

/** By which the airline knows the member. */
export const getMemberNumber = (state: RootState): string | undefined =>
  getMember(state)?.ffNumber?.toString();

/** The same, also while the member is signing out: what is asked for in that moment is in vain once they have left. */
export const getSessionMemberNumber = ({ profile }: RootState): string | undefined =>
  profile.profileData.userProfile?.ffNumber?.toString();

/** Whose trips are here: also while their sign-out is on its way, and when they were signed out unasked. */
export const getDataOwner = (state: RootState): string | null =>
  getSessionMemberNumber(state) ?? state.profile.leftBy;

/** What proves to the airline who asks; empty for a guest. Screens never need it. */
export const getUserToken = ({ profile }: RootState): string => profile.profileData.userToken ?? '';
