import type { Reducer } from 'redux';

import { isBookingFlowOpen } from '#/models/booking/isBookingFlowOpen';
import { isTripOwnedByAnotherMember } from '#/models/trips/isTripOwnedByAnotherMember';
import type { UserProfileSignInResponse } from '#/models/profile/profileResponses';
import { ActionTypes } from '#/reducers/asyncActionTypes';
import { transferToMember } from '#/reducers/booking';
import type { ActionWith, PlainAction } from '#/reducers/createReducer';
import { filterStable } from '#/reducers/filterStable';
import {
  isOwnedByAnotherMember,
  type SessionEndReason,
  type SessionEndFields,
} from '#/reducers/sessionEnd';
import { isResolved } from '#/reducers/orders';
import { rootReducer, type RootState } from '#/reducers/rootReducer';
import { ProfileActionTypes, tripCollectionActionTypes } from '#/reducers/actionTypes';
import { getPNRUIModelByPNRCode } from '#/store/api/reservationSelectors';
import { getSessionMemberNumber } from '#/store/sessionSelectors';

import type { IsTripRetained } from './PersistedSlice';
import { keysToClear, getPersistedSlice, isPersisted, openScreenKeys } from './persistedSlices';

type State = Partial<RootState>;
type SignInAction = ActionWith<{ result: UserProfileSignInResponse }>;

const omitSlices = (state: State, keys: readonly (keyof RootState)[]): State => {
  const left = { ...state };
  for (const key of keys) delete left[key];
  return left;
};

/** Of the session itself its reducer tells what waits for the member. */
const removeSessionSlices = (state: RootState, end: SessionEndReason): State => ({
  ...omitSlices(state, keysToClear[end]),
  profile: state.profile,
});

/** What stays of all that belongs to a person. What is open on a screen goes on. */
const filterSlicesByTrip = ({ profile, ...state }: RootState, stays: IsTripRetained): State => {
  const kept: Record<string, unknown> = state;
  for (const key of keysToClear.asked.filter(isPersisted)) {
    const { filterByTrip = (slice) => (stays() ? slice : undefined) } = getPersistedSlice(key);
    kept[key] = filterByTrip(kept[key], stays);
  }
  return { ...kept, profile };
};

/** Whether a trip is on this device. One that was just booked is about to come. */
const isTripStoredOrPending =
  (state: RootState): IsTripRetained =>
  (pnrCode, legCode) => {
    if (!pnrCode) return true;
    const legs = getPNRUIModelByPNRCode(state, pnrCode)?.getAllLegs();
    return legs
      ? legCode === undefined || legs.some((leg) => leg.legCode === legCode)
      : state.orders.some((order) => order.pnrCode === pnrCode && !order.isSettled);
  };

/**
 * A guest's browser was closed: what they were at has ended, and their trips stay. Nothing waits there for a member before
 * them who is not to be remembered.
 */
const cleanUpAfterBrowserClose = (state: RootState): State => {
  if (state.profile.savedLogInData.remember) return omitSlices(state, keysToClear.closed);
  const left: RootState = {
    ...state,
    tripsCollection: filterStable(
      state.tripsCollection,
      (trip) => !trip.getAllPNR().some((pnr) => isTripOwnedByAnotherMember(pnr)),
    ),
    tripCentral: filterStable(state.tripCentral, (flight) => !isOwnedByAnotherMember(flight)),
    orders: filterStable(
      state.orders,
      (order) => !isOwnedByAnotherMember(order) || !isResolved(order),
    ),
  };
  return omitSlices(filterSlicesByTrip(left, isTripStoredOrPending(left)), keysToClear.closed);
};

/** What another member was at is theirs. A booking that is open is gone on with at this moment. */
const removeOtherMemberData = (
  state: RootState,
  { result: { userProfile } }: SignInAction,
): State => {
  const { profile, booking } = state;
  const owner = getSessionMemberNumber(state) ?? (profile.isLeftInUse && profile.leftBy);
  if (!owner || owner === userProfile?.ffNumber?.toString()) return state;
  return isBookingFlowOpen(booking)
    ? { ...state, booking: transferToMember(booking) }
    : filterSlicesByTrip(state, (pnrCode) => Boolean(pnrCode));
};

const cleanUpState = (state: RootState, action: PlainAction): State => {
  switch (action.type) {
    case ActionTypes.SIGN_OUT_USER_PROFILE.SUCCESS:
      return removeSessionSlices(state, 'asked');
    case ProfileActionTypes.SESSION_ENDED: {
      const { end } = action as ActionWith<SessionEndFields>;
      return end === 'closed' ? cleanUpAfterBrowserClose(state) : removeSessionSlices(state, end);
    }
    case ActionTypes.SIGN_IN_USER_PROFILE.SUCCESS:
      return removeOtherMemberData(state, action as SignInAction);
    case tripCollectionActionTypes.FORGET_LEFTOVERS:
      return omitSlices(filterSlicesByTrip(state, isTripStoredOrPending(state)), openScreenKeys);
    default:
      return state;
  }
};

/** The app's reducer. `persistedSlices` tells how long each slice stays, and here that comes true. */
export const reducerWithCleanup: Reducer<RootState> = (state, action) =>
  rootReducer(state && cleanUpState(state, action), action);
