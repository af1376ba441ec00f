import type { UserProfilePasswordRecoveryResponse } from '#/models/profile/profileResponses';
import type { UserProfilePNRUIModel } from '#/models/profile/UserProfilePNRUIModel';
import type { UserProfileUIModel } from '#/models/profile/UserProfileUIModel';

/** What a new sign-in without the person needs. The password is cipher text. */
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
  /** The member is signed in while there is a token. */
  profileData: { userToken?: string; userProfile: UserProfileUIModel | null };
  /** They have changed it since it was last asked for, so the answer may lack that. */
  hasLocalChanges: boolean;
  /** The last successful sign-in, in milliseconds since the epoch. */
  lastSuccessfulProfileCall: number | null;
  savedLogInData: SavedLogInData;
  loadingProfile: boolean;
  /** The number of the member who was signed out unasked. What they have left here is still theirs. */
  leftBy: string | null;
  /** Their session ended in the middle of use: what they were at is here, too, as long as the app runs. */
  isLeftInUse: boolean;
  lastSignInFailed: boolean;
  /** A failed sign-in that the sign-in screens show. */
  error: ProfileError;
  /** The same for a sign-in from the booking. */
  bookingError: ProfileError | null;
  isSigningOut: boolean;
  /** They have asked to be signed out. Where the app is closed before the airline has answered, the next start does it. */
  wantsToLeave: boolean;
  creatingAccount: boolean;
  registeredProfile: RegisteredProfile | null;
  passwordRecovery: Partial<UserProfilePasswordRecoveryResponse>;

  myTrips: readonly UserProfilePNRUIModel[];
  /** The codes of those that the member has removed here, until the airline has taken them off the list. */
  removedTrips: readonly string[];
  loadingMyTrips: boolean;
  lastSuccessfulMyTripsCall: number | null;
  /** The last trip that was added to the member's list has come there. */
  successAddMyTrips: boolean;
  errorAddMyTrips: unknown;
  /** The member is still to be asked whether the trips of this device become theirs. */
  shouldShowSyncTripsIfNecessary: boolean;
  /** A held booking has been paid, so the member's trips have changed. */
  isPaidSomeFlightOnHold: boolean;

  isSavingCard: boolean;
  favoriteCardID: string | null;
  favoriteCreditCardID: string | number | null;
  /** Type and tier of the co-brand card whose colour the profile has. */
  selectedTierCard: string | null;

  isSavingTraveler: boolean;
  isTravelerSaved: boolean;
  isTravelerRemoved: boolean;
  /** The notice after a change of the member's documents; `message` is a text key. */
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
