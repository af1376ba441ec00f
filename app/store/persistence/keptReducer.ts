import type { Reducer } from 'redux';

import { isBookingOpen } from '#/models/booking/isBookingOpen';
import { isOfAnother } from '#/models/trips/isOfAnother';
import type { UserProfileSignInResponse } from '#/models/profile/profileResponses';
import { ActionTypes } from '#/reducers/asyncActionTypes';
import { takeOver } from '#/reducers/booking';
import type { ActionWith, PlainAction } from '#/reducers/createReducer';
import { keepOnly } from '#/reducers/keepOnly';
import { isLeftByAnother, type SessionEnd, type SessionOver } from '#/reducers/leaving';
import { isKnown } from '#/reducers/orders';
import { rootReducer, type RootState } from '#/reducers/rootReducer';
import { ProfileActionTypes, tripCollectionActionTypes } from '#/services/actionTypes';
import { getPNRUIModelByPNRCode } from '#/store/api/reservationSelectors';
import { getSessionMember } from '#/store/sessionSelectors';

import type { Stays } from './PersistedSlice';
import { endingKeys, getPersistedSlice, isPersisted, openWork } from './persistedSlices';

type State = Partial<RootState>;
type SignedIn = ActionWith<{ result: UserProfileSignInResponse }>;

const without = (state: State, keys: readonly (keyof RootState)[]): State => {
  const left = { ...state };
  for (const key of keys) delete left[key];
  return left;
};

/** Of the session itself its reducer tells what waits for the member. */
const endSession = (state: RootState, end: SessionEnd): State => ({
  ...without(state, endingKeys[end]),
  profile: state.profile,
});

/** What stays of all that belongs to a person. What is open on a screen goes on. */
const keepOf = ({ profile, ...state }: RootState, stays: Stays): State => {
  const kept: Record<string, unknown> = state;
  for (const key of endingKeys.asked.filter(isPersisted)) {
    const { keep = (slice) => (stays() ? slice : undefined) } = getPersistedSlice(key);
    kept[key] = keep(kept[key], stays);
  }
  return { ...kept, profile };
};

/** Whether a trip is on this device. One that was just booked is about to come. */
const isHere =
  (state: RootState): Stays =>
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
const closeBrowser = (state: RootState): State => {
  if (state.profile.savedLogInData.remember) return without(state, endingKeys.closed);
  const left: RootState = {
    ...state,
    tripsCollection: keepOnly(
      state.tripsCollection,
      (trip) => !trip.getAllPNR().some((pnr) => isOfAnother(pnr)),
    ),
    tripCentral: keepOnly(state.tripCentral, (flight) => !isLeftByAnother(flight)),
    orders: keepOnly(state.orders, (order) => !isLeftByAnother(order) || !isKnown(order)),
  };
  return without(keepOf(left, isHere(left)), endingKeys.closed);
};

/** What another member was at is theirs. A booking that is open is gone on with at this moment. */
const welcome = (state: RootState, { result: { userProfile } }: SignedIn): State => {
  const { profile, booking } = state;
  const owner = getSessionMember(state) ?? (profile.isLeftInUse && profile.leftBy);
  if (!owner || owner === userProfile?.ffNumber?.toString()) return state;
  return isBookingOpen(booking)
    ? { ...state, booking: takeOver(booking) }
    : keepOf(state, (pnrCode) => Boolean(pnrCode));
};

const prepare = (state: RootState, action: PlainAction): State => {
  switch (action.type) {
    case ActionTypes.SIGN_OUT_USER_PROFILE.SUCCESS:
      return endSession(state, 'asked');
    case ProfileActionTypes.SESSION_ENDED: {
      const { end } = action as ActionWith<SessionOver>;
      return end === 'closed' ? closeBrowser(state) : endSession(state, end);
    }
    case ActionTypes.SIGN_IN_USER_PROFILE.SUCCESS:
      return welcome(state, action as SignedIn);
    case tripCollectionActionTypes.FORGET_LEFTOVERS:
      return without(keepOf(state, isHere(state)), openWork);
    default:
      return state;
  }
};

/** The app's reducer. `persistedSlices` tells how long each slice stays, and here that comes true. */
export const keptReducer: Reducer<RootState> = (state, action) =>
  rootReducer(state && prepare(state, action), action);
