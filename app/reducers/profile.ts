import type {
  UserProfilePasswordRecoveryResponse,
  UserProfileSignInResponse,
  UserProfileSignUpResponse,
} from '#/models/profile/profileResponses';
import type { UserProfileUIModel } from '#/models/profile/UserProfileUIModel';
import { getDeviceTime } from '#/platform/clock';

import {
  ModifiedUserProfileActionTypes,
  ProfileActionTypes as Types,
  SET_SAVED_LOG_IN_DATA,
  SIGN_IN_USER_PROFILE_FAIL_ERROR_HANDLE,
  tripCollectionActionTypes,
} from './actionTypes';
import { ActionTypes, type AsyncActionType } from './asyncActionTypes';
import { BookingFlowActionTypes } from './bookingActionTypes';
import { copyWith } from './copyWith';
import { type ActionWith, createReducer, type PlainAction } from './createReducer';
import { isOwnedByAnotherMember, type SessionEndFields } from './sessionEnd';
import {
  initialProfileState,
  type ProfileError,
  type ProfileState,
  type RegisteredProfile,
  type SignInFailure,
} from './profileState';

type Changes = Partial<ProfileState>;
type WithProfile = { userProfile?: UserProfileUIModel | null } | undefined;

const createRequestHandlers = <Result>(
  { START, SUCCESS, FAIL }: AsyncActionType,
  stages: {
    start: Changes | ((action: PlainAction) => Changes);
    success: (state: ProfileState, result: Result, action: PlainAction) => Changes;
    fail: Changes | ((action: PlainAction) => Changes);
  },
) => ({
  [START]: (state: ProfileState, action: PlainAction): ProfileState => ({
    ...state,
    ...(typeof stages.start === 'function' ? stages.start(action) : stages.start),
  }),
  [SUCCESS]: (state: ProfileState, action: PlainAction): ProfileState => ({
    ...state,
    ...stages.success(state, action.result as Result, action),
  }),
  [FAIL]: (state: ProfileState, action: PlainAction): ProfileState => ({
    ...state,
    ...(typeof stages.fail === 'function' ? stages.fail(action) : stages.fail),
  }),
});

const setField =
  <Field extends keyof ProfileState, Source extends string = Field>(
    field: Field,
    source: Source = field as string as Source,
  ) =>
  (state: ProfileState, action: ActionWith<Record<Source, ProfileState[Field]>>): ProfileState => ({
    ...state,
    [field]: action[source],
  });

const clearRemovedFavorite = (
  { favoriteCreditCardID: favorite }: ProfileState,
  profile: UserProfileUIModel | null,
): Changes => {
  const isInWallet = profile?.personalCreditCards.items.some(
    ({ id }) => String(id) === String(favorite),
  );
  return isInWallet ? {} : { favoriteCreditCardID: null };
};

const setProfile = (state: ProfileState, result: WithProfile): Changes =>
  result?.userProfile
    ? {
        profileData: { ...state.profileData, userProfile: result.userProfile },
        ...clearRemovedFavorite(state, result.userProfile),
      }
    : {};

const setChangedProfile = (state: ProfileState, result: WithProfile): Changes => ({
  ...setProfile(state, result),
  hasLocalChanges: Boolean(result?.userProfile) || state.hasLocalChanges,
});

/**
 * Keeps the profile on the device if the member has changed it since the request was sent, because
 * the response may lack that change.
 */
const getNewerProfile = (
  { hasLocalChanges, profileData: { userProfile: currentProfile } }: ProfileState,
  receivedProfile: UserProfileUIModel | null,
): UserProfileUIModel | null =>
  hasLocalChanges && currentProfile?.ffNumber === receivedProfile?.ffNumber
    ? currentProfile
    : receivedProfile;

const createTravelerHandlers = (type: AsyncActionType, successFields: Changes) =>
  createRequestHandlers<WithProfile>(type, {
    start: { isSavingTraveler: true, isTravelerSaved: false, isTravelerRemoved: false },
    success: (state, result) => ({
      ...setChangedProfile(state, result),
      ...successFields,
      isSavingTraveler: false,
    }),
    fail: { isSavingTraveler: false },
  });

const createCardHandlers = (type: AsyncActionType) =>
  createRequestHandlers<WithProfile>(type, {
    start: { isSavingCard: true, loadingProfile: true },
    success: (state, result) => ({
      ...setChangedProfile(state, result),
      isSavingCard: false,
      loadingProfile: false,
    }),
    fail: { isSavingCard: false, loadingProfile: false },
  });

const endChange = (state: ProfileState): ProfileState => ({
  ...state,
  loadingProfile: false,
  isSavingCard: false,
  isSavingTraveler: false,
});

const getError = ({ error, incident }: PlainAction) => (error ?? incident ?? {}) as ProfileError;

const resetMember = ({
  hasFinishedOnboarding,
  hasFinishedWalletOnboarding,
}: ProfileState): ProfileState => ({
  ...initialProfileState,
  hasFinishedOnboarding,
  hasFinishedWalletOnboarding,
});

/**
 * After a session that ended without a sign-out, the member's favorite card and removed trips stay
 * for the next sign-in. `remember` stays because it decides how long the member's trips are stored.
 */
const applySessionEnd = (
  state: ProfileState,
  { leavingMember, end }: ActionWith<SessionEndFields>,
): ProfileState => {
  const { savedLogInData, favoriteCreditCardID, removedTrips } = state;
  if (end === 'browserClosed' && !savedLogInData.remember) return resetMember(state);
  return {
    ...resetMember(state),
    savedLogInData: {
      ...initialProfileState.savedLogInData,
      remember: savedLogInData.remember,
    },
    favoriteCreditCardID,
    removedTrips,
    leftBy: leavingMember ?? state.leftBy,
    isLeftInUse: end === 'expiredInUse' && (leavingMember !== undefined || state.isLeftInUse),
  };
};

const sessionHandlers = {
  ...createRequestHandlers<UserProfileSignInResponse>(ActionTypes.SIGN_IN_USER_PROFILE, {
    start: ({ initialSilentSignIn: isSilent }) => ({
      hasLocalChanges: false,
      loadingProfile: !isSilent,
      error: {},
      bookingError: null,
    }),
    success: (state, { userToken, userProfile: receivedProfile }) => {
      const userProfile = getNewerProfile(state, receivedProfile);
      return {
        profileData: { userToken, userProfile },
        leftBy: null,
        isLeftInUse: false,
        ...(isOwnedByAnotherMember(state, receivedProfile?.ffNumber?.toString()) && {
          removedTrips: [],
        }),
        ...clearRemovedFavorite(state, userProfile),
        lastSuccessfulProfileCall: getDeviceTime(),
        loadingProfile: false,
      };
    },
    fail: { loadingProfile: false },
  }),
  ...createRequestHandlers<UserProfileSignUpResponse>(ActionTypes.SIGN_UP_USER_PROFILE, {
    start: { creatingAccount: true, error: {}, registeredProfile: null },
    success: (_state, result, action) => ({
      creatingAccount: false,
      ...(result.isSuccess
        ? {
            registeredProfile: {
              ...(action.registration as RegisteredProfile | undefined),
              rivididazoID: String(result.accountNumber ?? ''),
            },
          }
        : { error: { code: result.errorCode, msg: result.errorDescription } }),
    }),
    fail: (action) => ({ creatingAccount: false, error: getError(action) }),
  }),
  ...createRequestHandlers<UserProfilePasswordRecoveryResponse>(
    ActionTypes.PASSWORD_RECOVERY_USER_PROFILE,
    {
      start: { loadingProfile: true, passwordRecovery: {} },
      success: (_state, passwordRecovery) => ({ loadingProfile: false, passwordRecovery }),
      fail: { loadingProfile: false },
    },
  ),
  ...createRequestHandlers(ActionTypes.SIGN_OUT_USER_PROFILE, {
    start: { isSigningOut: true, wantsToLeave: true },
    success: resetMember,
    fail: { isSigningOut: false, wantsToLeave: false },
  }),
  [Types.SESSION_ENDED]: applySessionEnd,
};

const profileHandlers = {
  ...createRequestHandlers<WithProfile>(ActionTypes.RETRIEVE_USER_PROFILE, {
    start: { hasLocalChanges: false },
    success: (state, result) => ({
      ...setProfile(state, { userProfile: getNewerProfile(state, result?.userProfile ?? null) }),
      lastSuccessfulProfileCall: getDeviceTime(),
    }),
    fail: {},
  }),
  ...createTravelerHandlers(ActionTypes.ADD_USER_PROFILE_TRAVELER, { isTravelerSaved: true }),
  ...createTravelerHandlers(ActionTypes.UPDATE_USER_PROFILE_TRAVELER, { isTravelerSaved: true }),
  ...createTravelerHandlers(ActionTypes.REMOVE_USER_PROFILE_TRAVELER, { isTravelerRemoved: true }),
  ...createTravelerHandlers(ActionTypes.EDIT_USER_PROFILE_ACCOUNT, {}),
  ...createCardHandlers(ActionTypes.ADD_USER_PROFILE_CREDIT_CARD),
  ...createCardHandlers(ActionTypes.UPDATE_USER_PROFILE_CREDIT_CARD),
  ...createCardHandlers(ActionTypes.REMOVE_USER_PROFILE_CREDIT_CARD),
  ...createCardHandlers(ActionTypes.ADD_USER_PROFILE_GIFT_CARD),
  ...createCardHandlers(ActionTypes.UPDATE_USER_PROFILE_GIFT_CARD),
  ...createCardHandlers(ActionTypes.REMOVE_USER_PROFILE_GIFT_CARD),
};

/** The responses to adding, removing and reading trips all contain the member's whole list. */
const getTripListChanges = ({ removedTrips }: ProfileState, result?: WithProfile): Changes => {
  if (!result?.userProfile || result.userProfile.myTrips.isMissing) return {};
  const myTrips = result.userProfile.myTrips.getAllPNR();
  const isListed = (code: string) => myTrips.some(({ pnrCode }) => pnrCode === code);
  // The server may have removed a trip even if its response was lost. Forget it here, so that the
  // member can add the trip again.
  return { myTrips, removedTrips: removedTrips.filter(isListed) };
};

/**
 * The balance also comes with the member's trips, as points may be spent elsewhere, such as on the
 * website.
 */
const setPoints = (state: ProfileState, balance: number | undefined): Changes => {
  const { userProfile } = state.profileData;
  if (!userProfile || balance === undefined || balance === userProfile.account.balance) return {};
  const account = copyWith(userProfile.account, { balance });
  return setProfile(state, { userProfile: copyWith(userProfile, { account }) });
};

const applyTripList = (
  state: ProfileState,
  { result, pnr }: ActionWith<{ result?: WithProfile; pnr: string }>,
): ProfileState => {
  const updated = { ...state, removedTrips: state.removedTrips.filter((code) => code !== pnr) };
  return { ...updated, ...getTripListChanges(updated, result) };
};

const tripHandlers = {
  ...createRequestHandlers<WithProfile>(ActionTypes.RETRIEVE_USER_PROFILE_MY_TRIPS, {
    start: { loadingMyTrips: true },
    success: (state, result) => ({
      ...getTripListChanges(state, result),
      ...setPoints(state, result?.userProfile?.account.balance),
      lastSuccessfulMyTripsCall: getDeviceTime(),
      loadingMyTrips: false,
    }),
    fail: { loadingMyTrips: false },
  }),
  [tripCollectionActionTypes.REMOVE_TRIP]: (
    state: ProfileState,
    { payload: trip }: ActionWith<{ payload: { pnrCode: string } }>,
  ): ProfileState =>
    state.profileData.userProfile
      ? { ...state, removedTrips: [...state.removedTrips, trip.pnrCode] }
      : state,
  [ActionTypes.REMOVE_MY_TRIPS_FLIGHT.SUCCESS]: applyTripList,
  ...createRequestHandlers<WithProfile>(ActionTypes.ADD_MY_TRIPS_FLIGHT, {
    start: { successAddMyTrips: false, errorAddMyTrips: null },
    success: (state, _result, action) => ({
      ...applyTripList(state, action as Parameters<typeof applyTripList>[1]),
      successAddMyTrips: true,
    }),
    fail: (action) => ({ errorAddMyTrips: getError(action) }),
  }),
  [Types.RESET_ADD_MY_TRIPS_FLIGHT]: (state: ProfileState): ProfileState => ({
    ...state,
    successAddMyTrips: false,
    errorAddMyTrips: null,
  }),
};

export default createReducer<ProfileState>()(initialProfileState, {
  ...sessionHandlers,
  ...profileHandlers,
  ...tripHandlers,

  [SET_SAVED_LOG_IN_DATA]: setField('savedLogInData'),
  [SIGN_IN_USER_PROFILE_FAIL_ERROR_HANDLE]: (
    state,
    { payload }: ActionWith<{ payload: SignInFailure }>,
  ) => ({
    ...state,
    loadingProfile: false,
    ...(payload.saveError && { error: payload.error }),
    ...(payload.booking && { bookingError: payload.error }),
  }),
  [Types.SILENT_AUTHENTICATION_FAILED]: endChange,
  [BookingFlowActionTypes.PROFILE_ACTION_FAIL]: endChange,
  [Types.CLEAR_ERROR]: (state) => ({ ...state, error: {} }),
  [Types.SET_LAST_SIGN_IN_FAILED]: setField('lastSignInFailed', 'value'),

  [Types.SET_IS_SAVING_CARD]: setField('isSavingCard'),
  [Types.SET_FAVORITE_CARD_ID]: setField('favoriteCardID', 'cardID'),
  [Types.SET_FAVORITE_CREDIT_CARD_ID]: setField('favoriteCreditCardID', 'cardID'),
  [Types.SET_SELECTED_TIER_CARD]: setField('selectedTierCard', 'tierCard'),

  [Types.SHOULD_SHOW_SYNC_TRIPS_IF_NECESSARY]: setField('shouldShowSyncTripsIfNecessary', 'value'),
  [Types.SET_PAID_SOME_FLIGHT_ON_HOLD]: setField('isPaidSomeFlightOnHold'),
  [Types.SET_RESERVATION_STATUS_MY_TRIPS]: (
    state,
    { reservationCode, pnrStatus }: ActionWith<{ reservationCode: string; pnrStatus: string }>,
  ) => ({
    ...state,
    myTrips: state.myTrips.map((trip) =>
      trip.reservationCode === reservationCode ? trip.change({ pnrStatus }) : trip,
    ),
  }),

  [Types.UPDATE_LQ_POINTS]: (state, { balance }: ActionWith<{ balance: number }>) => ({
    ...state,
    ...setPoints(state, balance),
  }),
  [Types.FINISH_ONBOARDING]: (state) => ({ ...state, hasFinishedOnboarding: true }),
  [Types.FINISH_WALLET_ONBOARDING]: (state) => ({ ...state, hasFinishedWalletOnboarding: true }),
  [ModifiedUserProfileActionTypes.SET_MODIFIED_USER_PROFILE]: (
    state,
    { success, message }: ActionWith<{ success: boolean; message: string }>,
  ) => ({ ...state, modifiedUserProfile: { success, message } }),
  [ModifiedUserProfileActionTypes.CLEAR_MODIFIED_USER_PROFILE]: (state) => ({
    ...state,
    modifiedUserProfile: initialProfileState.modifiedUserProfile,
  }),
});
