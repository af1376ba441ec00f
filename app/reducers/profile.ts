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

/** Handlers that lay fixed or computed fields over the slice at each stage of a request. */
const request = <Result>(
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

/** Takes over the action's value of this name. */
const setField =
  (field: keyof ProfileState, from: string = field) =>
  (state: ProfileState, action: PlainAction): ProfileState => ({ ...state, [field]: action[from] });

/** A card that has left the wallet is nobody's favourite. */
const clearRemovedFavorite = (
  { favoriteCreditCardID: favorite }: ProfileState,
  profile: UserProfileUIModel | null,
): Changes => {
  const isKept = profile?.personalCreditCards.items.some(
    ({ id }) => String(id) === String(favorite),
  );
  return isKept ? {} : { favoriteCreditCardID: null };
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

/** What was asked for before the member's last change takes nothing of it back. */
const chooseNewer = (
  { hasLocalChanges, profileData: { userProfile: known } }: ProfileState,
  answered: UserProfileUIModel | null,
): UserProfileUIModel | null =>
  hasLocalChanges && known?.ffNumber === answered?.ffNumber ? known : answered;

const createTravelerHandlers = (type: AsyncActionType, outcome: Changes) =>
  request<WithProfile>(type, {
    start: { isSavingTraveler: true, isTravelerSaved: false, isTravelerRemoved: false },
    success: (state, result) => ({
      ...setChangedProfile(state, result),
      ...outcome,
      isSavingTraveler: false,
    }),
    fail: { isSavingTraveler: false },
  });

const createCardHandlers = (type: AsyncActionType) =>
  request<WithProfile>(type, {
    start: { isSavingCard: true, loadingProfile: true },
    success: (state, result) => ({
      ...setChangedProfile(state, result),
      isSavingCard: false,
      loadingProfile: false,
    }),
    fail: { isSavingCard: false, loadingProfile: false },
  });

/** For changes whose failure a screen shows by itself: no FAIL follows them. */
const endChange = (state: ProfileState): ProfileState => ({
  ...state,
  loadingProfile: false,
  isSavingCard: false,
  isSavingTraveler: false,
});

const getError = ({ error, incident }: PlainAction) => (error ?? incident ?? {}) as ProfileError;

/** Token and credentials go at once: the stored copy is being removed at the same time. */
const resetMember = ({
  hasFinishedOnboarding,
  hasFinishedWalletOnboarding,
}: ProfileState): ProfileState => ({
  ...initialProfileState,
  hasFinishedOnboarding,
  hasFinishedWalletOnboarding,
});

/**
 * Which card comes first, and which trips are to leave the list, waits for whoever never asked to leave. Whether they were
 * to be remembered tells how long their trips do.
 */
const applySessionEnd = (
  state: ProfileState,
  { leavingMember, end }: ActionWith<SessionEndFields>,
): ProfileState => {
  const { savedLogInData, favoriteCreditCardID, removedTrips } = state;
  if (end === 'closed' && !savedLogInData.remember) return resetMember(state);
  return {
    ...resetMember(state),
    savedLogInData: {
      ...initialProfileState.savedLogInData,
      remember: savedLogInData.remember,
    },
    favoriteCreditCardID,
    removedTrips,
    leftBy: leavingMember ?? state.leftBy,
    isLeftInUse: end === 'inUse' && (leavingMember !== undefined || state.isLeftInUse),
  };
};

const sessionHandlers = {
  ...request<UserProfileSignInResponse>(ActionTypes.SIGN_IN_USER_PROFILE, {
    // Nobody waits for a silent one: what is being typed meanwhile can go on.
    start: ({ initialSilentSignIn: isSilent }) => ({
      hasLocalChanges: false,
      loadingProfile: !isSilent,
      error: {},
      bookingError: null,
    }),
    success: (state, { userToken, userProfile: answered }) => {
      const userProfile = chooseNewer(state, answered);
      return {
        profileData: { userToken, userProfile },
        leftBy: null,
        isLeftInUse: false,
        ...(isOwnedByAnotherMember(state, answered?.ffNumber?.toString()) && { removedTrips: [] }),
        ...clearRemovedFavorite(state, userProfile),
        lastSuccessfulProfileCall: getDeviceTime(),
        loadingProfile: false,
      };
    },
    fail: { loadingProfile: false },
  }),
  ...request<UserProfileSignUpResponse>(ActionTypes.SIGN_UP_USER_PROFILE, {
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
  ...request<UserProfilePasswordRecoveryResponse>(ActionTypes.PASSWORD_RECOVERY_USER_PROFILE, {
    start: { loadingProfile: true, passwordRecovery: {} },
    success: (_state, passwordRecovery) => ({ loadingProfile: false, passwordRecovery }),
    fail: { loadingProfile: false },
  }),
  ...request(ActionTypes.SIGN_OUT_USER_PROFILE, {
    start: { isSigningOut: true, wantsToLeave: true },
    success: resetMember,
    fail: { isSigningOut: false, wantsToLeave: false },
  }),
  [Types.SESSION_ENDED]: applySessionEnd,
};

const profileHandlers = {
  ...request<WithProfile>(ActionTypes.RETRIEVE_USER_PROFILE, {
    start: { hasLocalChanges: false },
    success: (state, result) => ({
      ...setProfile(state, { userProfile: chooseNewer(state, result?.userProfile ?? null) }),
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

/** Adding and removing a trip answer the whole list, as reading it does. */
const getTripListChanges = ({ removedTrips }: ProfileState, result?: WithProfile): Changes => {
  if (!result?.userProfile) return {};
  const myTrips = result.userProfile.myTrips.getAllPNR();
  const isListed = (code: string) => myTrips.some(({ pnrCode }) => pnrCode === code);
  // The airline may have taken one off whose answer was lost. Whoever adds it again has it.
  return { myTrips, removedTrips: removedTrips.filter(isListed) };
};

/** What a member has spent elsewhere, such as on the airline's site, comes with their trips. */
const setPoints = (state: ProfileState, balance: number | undefined): Changes => {
  const { userProfile } = state.profileData;
  if (!userProfile || balance === undefined || balance === userProfile.account.balance) return {};
  const account = copyWith(userProfile.account, { balance });
  return setProfile(state, { userProfile: copyWith(userProfile, { account }) });
};

/** What the airline has been told of a trip counts, not what was to be told before. */
const applyTripList = (
  state: ProfileState,
  { result, pnr }: ActionWith<{ result?: WithProfile; pnr: string }>,
): ProfileState => {
  const told = { ...state, removedTrips: state.removedTrips.filter((code) => code !== pnr) };
  return { ...told, ...getTripListChanges(told, result) };
};

const tripHandlers = {
  ...request<WithProfile>(ActionTypes.RETRIEVE_USER_PROFILE_MY_TRIPS, {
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
  ...request<WithProfile>(ActionTypes.ADD_MY_TRIPS_FLIGHT, {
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
