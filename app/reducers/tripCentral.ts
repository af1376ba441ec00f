import type { UserProfileSignInResponse } from '#/models/profile/profileResponses';

import { ProfileActionTypes } from './actionTypes';
import { ActionTypes } from './asyncActionTypes';
import { type ActionWith, createReducer } from './createReducer';
import { filterStable } from './filterStable';
import { isOwnedByAnotherMember, type SignOutFields, setLeftBy } from './sessionEnd';

const TRIP_RESET = 'TRIP_RESET';

/**
 * A flight about which this device gets notifications. `pnr` is set if the user has subscribed to
 * the whole trip.
 */
export interface TripCentralRegistration {
  _id: string;
  flightData: {
    pnr?: string;
    number: string | number;
    departureDate: string;
    arrivalDate: string;
  };
  deviceData: { status: string; deviceToken: string };
  leftBy?: string;
}

type TripCentralState = TripCentralRegistration[];

/**
 * Returns the codes of all trips about which this device gets notifications, even if another member
 * has subscribed to them.
 */
export const getSubscribedTripCodes = (registrations: TripCentralState): string[] => [
  ...new Set(registrations.flatMap(({ flightData: { pnr } }) => pnr ?? [])),
];

/** True if another member has subscribed to this single flight. Flights of a trip do not count. */
export const isFlightOfAnotherMember = (
  registration: TripCentralRegistration,
  member?: string,
): boolean => !registration.flightData.pnr && isOwnedByAnotherMember(registration, member);

/** The server knows only the device, so `leftBy` is copied from the stored subscriptions. */
const mergeSubscriptions = (state: TripCentralState, list: TripCentralState): TripCentralState =>
  list.map((registration) => {
    const leftBy = state.find(({ _id }) => _id === registration._id)?.leftBy;
    return leftBy ? { ...registration, leftBy } : registration;
  });

export default createReducer<TripCentralState>()([], {
  [ActionTypes.RETRIEVE_TRIP_CENTRAL_FLIGHTS.SUCCESS]: (
    state,
    { result }: ActionWith<{ result?: { _data?: unknown } }>,
  ) => (Array.isArray(result?._data) ? mergeSubscriptions(state, result._data) : state),
  [ProfileActionTypes.SESSION_ENDED]: (state, leaving: ActionWith<SignOutFields>) =>
    state.map(setLeftBy(leaving)),
  [ActionTypes.SIGN_IN_USER_PROFILE.SUCCESS]: (
    state,
    { result }: ActionWith<{ result: UserProfileSignInResponse }>,
  ) => {
    const member = result.userProfile?.ffNumber?.toString();
    return filterStable(state, (registration) => !isFlightOfAnotherMember(registration, member));
  },
  [TRIP_RESET]: () => [],
});
