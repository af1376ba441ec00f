import dayjs from '#/config/dates/dateLibrary';
import type { UserProfileSignInResponse } from '#/models/profile/profileResponses';
import { now } from '#/platform/clock';

import { ProfileActionTypes } from './actionTypes';
import { ActionTypes } from './asyncActionTypes';
import { type ActionWith, createReducer } from './createReducer';
import { filterStable } from './filterStable';
import { isOwnedByAnotherMember, type SignOutFields, setLeftBy } from './sessionEnd';

const TRIP_RESET = 'TRIP_RESET';

/** A flight that this device is notified about. That of a followed trip also has its code. */
export interface TripCentralRegistration {
  _id: string;
  flightData: {
    pnr?: string;
    number: string | number;
    departureDate: string;
    arrivalDate: string;
  };
  deviceData: { status: string; deviceToken: string };
  /** The number of the member who was signed out unasked while they followed it. */
  leftBy?: string;
}

type TripCentralState = TripCentralRegistration[];

const daysUntil = (time: string): number => dayjs(time).diff(now(), 'day');

/** Whether the status of a flight is asked for: from two days before it leaves until two days after it has landed. */
export const needsStatusUpdate = ({ deviceData, flightData }: TripCentralRegistration): boolean =>
  deviceData?.status === 'ACTIVE' &&
  daysUntil(flightData.departureDate) <= 1 &&
  daysUntil(flightData.arrivalDate) >= -1;

/** The codes of the trips of which this device hears, whoever has booked them. */
export const getSubscribedTripCodes = (registrations: TripCentralState): string[] => [
  ...new Set(registrations.flatMap(({ flightData: { pnr } }) => pnr ?? [])),
];

/** Whether a flight is followed on its own, and by somebody else than this member. */
export const isFlightOfAnotherMember = (
  registration: TripCentralRegistration,
  member?: string,
): boolean => !registration.flightData.pnr && isOwnedByAnotherMember(registration, member);

/** The airline knows the device, not who has left it. */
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
  // Whoever did not ask to leave goes on following.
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
