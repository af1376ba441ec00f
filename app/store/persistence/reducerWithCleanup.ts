import type { Reducer } from 'redux';

import { isBookingFlowOpen } from '#/models/booking/isBookingFlowOpen';
import { isTripOwnedByAnotherMember } from '#/models/trips/isTripOwnedByAnotherMember';
import type { UserProfileSignInResponse } from '#/models/profile/profileResponses';
import { ActionTypes } from '#/reducers/asyncActionTypes';
import { resetExceptSearches, transferToMember } from '#/reducers/booking';
import type { ActionWith, PlainAction } from '#/reducers/createReducer';
import { filterStable } from '#/reducers/filterStable';
import {
  isOwnedByAnotherMember,
  type SessionEndReason,
  type SessionEndFields,
} from '#/reducers/sessionEnd';
import { removeResultsOfOthers } from '#/reducers/orders';
import { rootReducer, type RootState } from '#/reducers/rootReducer';
import { ProfileActionTypes, tripCollectionActionTypes } from '#/reducers/actionTypes';
import { getSessionMemberNumber } from '#/store/sessionSelectors';
import { getPNRUIModelByPNRCode } from '#/store/trips/reservationSelectors';

import type { IsTripRetained } from './PersistedSlice';
import { keysToClear, getPersistedSlice, isPersisted, openScreenKeys } from './persistedSlices';

type State = Partial<RootState>;
type SignInAction = ActionWith<{ result: UserProfileSignInResponse }>;

const omitSlices = (state: State, keys: readonly (keyof RootState)[]): State => {
  const remaining = { ...state };
  for (const key of keys) delete remaining[key];
  return remaining;
};

const removeSessionSlices = (state: RootState, reason: SessionEndReason): State => ({
  ...omitSlices(state, keysToClear[reason]),
  profile: state.profile,
});

/**
 * Removes personal data except that for which `isTripRetained` returns true. Data that only open
 * screens use stays.
 */
const filterSlicesByTrip = (
  { profile, ...state }: RootState,
  isTripRetained: IsTripRetained,
): State => {
  const remaining: Record<string, unknown> = state;
  for (const key of keysToClear.signedOut.filter(isPersisted)) {
    const { filterByTrip = (slice) => (isTripRetained() ? slice : undefined) } =
      getPersistedSlice(key);
    remaining[key] = filterByTrip(remaining[key], isTripRetained);
  }
  return { ...remaining, profile };
};

const isTripStoredOrPending =
  (state: RootState): IsTripRetained =>
  (pnrCode, legCode) => {
    if (!pnrCode) return true;
    const legs = getPNRUIModelByPNRCode(state, pnrCode)?.getAllLegs();
    return legs
      ? legCode === undefined || legs.some((leg) => leg.legCode === legCode)
      : state.orders.some((order) => order.pnrCode === pnrCode && !order.isSettled);
  };

const removeLastMember = (state: RootState): State => {
  const remaining: RootState = {
    ...state,
    tripsCollection: filterStable(
      state.tripsCollection,
      (trip) => !trip.getAllPNR().some((pnr) => isTripOwnedByAnotherMember(pnr)),
    ),
    tripCentral: filterStable(state.tripCentral, (flight) => !isOwnedByAnotherMember(flight)),
    orders: removeResultsOfOthers(state.orders),
  };
  return filterSlicesByTrip(remaining, isTripStoredOrPending(remaining));
};

/**
 * Runs at the first start after the browser was closed without a signed-in member. Removes
 * unfinished check-ins and bookings, and keeps the guest's trips and recent searches. What belongs
 * to the last member stays only if they chose to be remembered.
 */
const cleanUpAfterBrowserClose = (state: RootState): State => {
  const { savedLogInData, leftBy } = state.profile;
  const { remember } = savedLogInData;
  return {
    ...omitSlices(remember ? state : removeLastMember(state), keysToClear.browserClosed),
    // While `leftBy` is set, the searches may be those of the last member.
    ...((remember || !leftBy) && { booking: resetExceptSearches(state.booking) }),
  };
};

/**
 * Removes the unfinished work of the previous member when another one signs in. A new booking that
 * is open at that moment continues with the new member.
 */
const removeOtherMemberData = (
  state: RootState,
  { result: { userProfile } }: SignInAction,
): State => {
  const { profile, booking } = state;
  const previousMember = getSessionMemberNumber(state) ?? (profile.isLeftInUse && profile.leftBy);
  if (!previousMember || previousMember === userProfile?.ffNumber?.toString()) return state;
  return isBookingFlowOpen(booking)
    ? { ...state, booking: transferToMember(booking) }
    : filterSlicesByTrip(state, (pnrCode) => Boolean(pnrCode));
};

const cleanUpState = (state: RootState, action: PlainAction): State => {
  switch (action.type) {
    case ActionTypes.SIGN_OUT_USER_PROFILE.SUCCESS:
      return removeSessionSlices(state, 'signedOut');
    case ProfileActionTypes.SESSION_ENDED: {
      const { end } = action as ActionWith<SessionEndFields>;
      return end === 'browserClosed'
        ? cleanUpAfterBrowserClose(state)
        : removeSessionSlices(state, end);
    }
    case ActionTypes.SIGN_IN_USER_PROFILE.SUCCESS:
      return removeOtherMemberData(state, action as SignInAction);
    case tripCollectionActionTypes.REMOVE_ORPHANED_TRIP_DATA:
      return omitSlices(filterSlicesByTrip(state, isTripStoredOrPending(state)), openScreenKeys);
    default:
      return state;
  }
};

export const reducerWithCleanup: Reducer<RootState> = (state, action) =>
  rootReducer(state && cleanUpState(state, action), action);
