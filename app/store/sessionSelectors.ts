import type { StorefrontData } from '#/reducers/storefront';
import type { RootState } from '#/store/asyncActions';

// The only selectors for the signed-in member, the market and the language. Only thunks may read the
// token.

export const getStorefront = ({ storefront }: RootState): string => storefront.storefront;

export const getLanguage = ({ language }: RootState): string => language.language;

/** The language and the market as in the airline's URLs, such as `es-mx`. */
export const getSiteMarket = (state: RootState): string =>
  `${getLanguage(state)}-${getStorefront(state)}`;

export const getStorefrontData = (state: RootState): StorefrontData | undefined =>
  state.storefront.storefrontConfig[getStorefront(state)]?.[getLanguage(state)];

/** True if a member is signed in, and not signing out. */
export const checkIsSignedIn = ({ profile }: RootState): boolean =>
  Boolean(profile.profileData.userToken) && !profile.isSigningOut;

/**
 * True if a member may sign in. False during a sign-out, because its end would undo the new
 * sign-in.
 */
export const checkIsGuest = ({ profile }: RootState): boolean => !profile.profileData.userToken;

export const getMember = (state: RootState) =>
  checkIsSignedIn(state) ? state.profile.profileData.userProfile : null;

export const getMemberNumber = (state: RootState): string | undefined =>
  getMember(state)?.ffNumber?.toString();

/**
 * Like `getMemberNumber`, but also during a sign-out. Use it to cancel requests that belong to the
 * member once they have left.
 */
export const getSessionMemberNumber = ({ profile }: RootState): string | undefined =>
  profile.profileData.userProfile?.ffNumber?.toString();

/**
 * The member whose trips are on this device, also during a sign-out and after the session has
 * expired.
 */
export const getDataOwner = (state: RootState): string | null =>
  getSessionMemberNumber(state) ?? state.profile.leftBy;

export const getUserToken = ({ profile }: RootState): string => profile.profileData.userToken ?? '';
