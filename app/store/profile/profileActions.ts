import type { SessionEndFields } from '#/reducers/sessionEnd';
import type { SavedLogInData, SignInFailure } from '#/reducers/profileState';
import type { PROFILE_ACTIONS } from '#/models/cart/markets';
import { BookingFlowActionTypes } from '#/reducers/bookingActionTypes';
import {
  ModifiedUserProfileActionTypes,
  ProfileActionTypes,
  SET_SAVED_LOG_IN_DATA,
  SIGN_IN_USER_PROFILE_FAIL_ERROR_HANDLE,
} from '#/reducers/actionTypes';

type ProfileActionName = keyof typeof PROFILE_ACTIONS;

const createActionCreator =
  <Type extends string>(type: Type) =>
  () =>
    ({ type }) as const;

export const clearLogInError = createActionCreator(ProfileActionTypes.CLEAR_ERROR);
export const resetAddMyTripsFlights = createActionCreator(
  ProfileActionTypes.RESET_ADD_MY_TRIPS_FLIGHT,
);
export const setHasFinishedOnboarding = createActionCreator(ProfileActionTypes.FINISH_ONBOARDING);
export const setHasFinishedWalletOnboarding = createActionCreator(
  ProfileActionTypes.FINISH_WALLET_ONBOARDING,
);
export const sessionEnded = (
  leavingMember?: string,
  end: SessionEndFields['end'] = 'expiredInUse',
) => ({
  type: ProfileActionTypes.SESSION_ENDED,
  leavingMember,
  end,
});
export const silentAuthenticationFailed = createActionCreator(
  ProfileActionTypes.SILENT_AUTHENTICATION_FAILED,
);

export const setFavoriteCardID = (cardID: string | null) =>
  ({ type: ProfileActionTypes.SET_FAVORITE_CARD_ID, cardID }) as const;

export const setFavoriteCreditCardID = (cardID: string | number | null) =>
  ({ type: ProfileActionTypes.SET_FAVORITE_CREDIT_CARD_ID, cardID }) as const;

export const setIsPaidSomeFlightOnHold = (isPaidSomeFlightOnHold: boolean) =>
  ({ type: ProfileActionTypes.SET_PAID_SOME_FLIGHT_ON_HOLD, isPaidSomeFlightOnHold }) as const;

export const setIsSavingCard = (isSavingCard: boolean) =>
  ({ type: ProfileActionTypes.SET_IS_SAVING_CARD, isSavingCard }) as const;

export const setLastSignInFailed = (value: boolean) =>
  ({ type: ProfileActionTypes.SET_LAST_SIGN_IN_FAILED, value }) as const;

export const setResevationStatusMyTrips = (reservationCode: string, pnrStatus: string) =>
  ({
    type: ProfileActionTypes.SET_RESERVATION_STATUS_MY_TRIPS,
    reservationCode,
    pnrStatus,
  }) as const;

export const setSelectedTierCard = (tierCard: string | null) =>
  ({ type: ProfileActionTypes.SET_SELECTED_TIER_CARD, tierCard }) as const;

export const setShouldShowSyncTripsIfNecessary = (value: boolean) =>
  ({ type: ProfileActionTypes.SHOULD_SHOW_SYNC_TRIPS_IF_NECESSARY, value }) as const;

export const setShouldSignOutPasswordFail = (value: boolean) =>
  ({ type: ProfileActionTypes.SHOULD_SIGN_OUT_PASSWORD_FAIL, value }) as const;

export const updateLQPoints = (balance: number) =>
  ({ type: ProfileActionTypes.UPDATE_LQ_POINTS, balance }) as const;

export const setSavedLogInData = (savedLogInData: SavedLogInData) =>
  ({ type: SET_SAVED_LOG_IN_DATA, savedLogInData }) as const;

export const signInUserProfileErrorHandleAction = (payload: SignInFailure) =>
  ({ type: SIGN_IN_USER_PROFILE_FAIL_ERROR_HANDLE, payload }) as const;

export const modifiedUserProfileAction = ({
  success,
  message,
}: {
  success: boolean;
  message: string;
}) =>
  ({ type: ModifiedUserProfileActionTypes.SET_MODIFIED_USER_PROFILE, success, message }) as const;

export const clearModifiedUserProfileAction = createActionCreator(
  ModifiedUserProfileActionTypes.CLEAR_MODIFIED_USER_PROFILE,
);

export const profileActionTravelerFail = (action: ProfileActionName, showError: boolean) =>
  ({ type: BookingFlowActionTypes.PROFILE_ACTION_FAIL, action, showError }) as const;
