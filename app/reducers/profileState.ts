import type { UserProfilePasswordRecoveryResponse } from '#/models/profile/profileResponses';
import type { UserProfilePNRUIModel } from '#/models/profile/UserProfilePNRUIModel';
import type { UserProfileUIModel } from '#/models/profile/UserProfileUIModel';

export interface SavedLogInData {
  accountNumber: string | null;
  password: string | null;
  remember: boolean;
  userName?: string;
}

export interface ProfileError {
  code?: string | number;
  msg?: string;
}

export interface SignInFailure {
  error: ProfileError;
  saveError: boolean;
  booking: boolean;
}

export interface RegisteredProfile {
  rivididazoID?: string;
  dateOfBirth?: string;
  tier?: string;
  gender?: string;
  country?: string;
}

export interface ProfileState {
  profileData: { userToken?: string; userProfile: UserProfileUIModel | null };
  /**
   * True if the member has changed the profile since it was last requested, so that the response
   * may lack the change.
   */
  hasLocalChanges: boolean;
  lastSuccessfulProfileCall: number | null;
  savedLogInData: SavedLogInData;
  loadingProfile: boolean;
  /**
   * Number of the member whose session ended without a sign-out. Their data on this device still
   * belongs to them.
   */
  leftBy: string | null;
  /**
   * True if the member's session ended while the app was in use. What the member was doing then is
   * kept until the app is closed.
   */
  isLeftInUse: boolean;
  lastSignInFailed: boolean;
  error: ProfileError;
  bookingError: ProfileError | null;
  isSigningOut: boolean;
  /**
   * True from the request to sign out until the server has confirmed it. If the app is closed
   * before, the next start signs the member out.
   */
  wantsToLeave: boolean;
  creatingAccount: boolean;
  registeredProfile: RegisteredProfile | null;
  passwordRecovery: Partial<UserProfilePasswordRecoveryResponse>;

  myTrips: readonly UserProfilePNRUIModel[];
  /**
   * Codes of the trips that the member has removed on this device, until the server has removed
   * them from the list.
   */
  removedTrips: readonly string[];
  loadingMyTrips: boolean;
  lastSuccessfulMyTripsCall: number | null;
  successAddMyTrips: boolean;
  errorAddMyTrips: unknown;
  /** While true, the member's trips are not read automatically. */
  shouldShowSyncTripsIfNecessary: boolean;
  isPaidSomeFlightOnHold: boolean;

  isSavingCard: boolean;
  favoriteCardID: string | null;
  favoriteCreditCardID: string | number | null;
  selectedTierCard: string | null;

  isSavingTraveler: boolean;
  isTravelerSaved: boolean;
  isTravelerRemoved: boolean;
  modifiedUserProfile: { success: boolean | null; message: string | null };
  hasFinishedOnboarding?: boolean;
  hasFinishedWalletOnboarding?: boolean;
}

export const initialProfileState: ProfileState = {
  profileData: { userProfile: null },
  hasLocalChanges: false,
  lastSuccessfulProfileCall: null,
  savedLogInData: { accountNumber: null, password: null, remember: false },
  loadingProfile: false,
  leftBy: null,
  isLeftInUse: false,
  lastSignInFailed: false,
  error: {},
  bookingError: null,
  isSigningOut: false,
  wantsToLeave: false,
  creatingAccount: false,
  registeredProfile: null,
  passwordRecovery: {},
  myTrips: [],
  removedTrips: [],
  loadingMyTrips: false,
  lastSuccessfulMyTripsCall: null,
  successAddMyTrips: false,
  errorAddMyTrips: null,
  shouldShowSyncTripsIfNecessary: false,
  isPaidSomeFlightOnHold: false,
  isSavingCard: false,
  favoriteCardID: null,
  favoriteCreditCardID: null,
  selectedTierCard: null,
  isSavingTraveler: false,
  isTravelerSaved: false,
  isTravelerRemoved: false,
  modifiedUserProfile: { success: null, message: null },
};
