import type { UserProfilePNRUIModel } from '#/models/profile/UserProfilePNRUIModel';
import type { BookedLegRecord } from '#/models/trips/BookedLegUIModel';
import { PNRCollectionUIModel } from '#/models/trips/PNRCollectionUIModel';
import { PNRUIModel } from '#/models/trips/PNRUIModel';
import type { ReservationList } from '#/models/trips/ReservationList';
import { TripsCollectionUIModel } from '#/models/trips/TripsCollectionUIModel';
import { tripCollectionActionTypes } from '#/services/actionTypes';

import { ActionTypes } from './asyncActionTypes';
import { type ActionWith, createReducer } from './createReducer';
import { type FoundReservations, toPNRCollection } from './foundReservations';
import { keepOnly } from './keepOnly';
import type { PnrLight, PnrLightAnswer } from './pnrlight';

export const RT_ALL = 'RT_ALL';

/** A reservation found by its code, or one of the member's own trips. */
export type SavedReservation = PNRUIModel | UserProfilePNRUIModel;

/** One saved trip: normally a list of one reservation. */
export type SavedTrip = ReservationList<SavedReservation>;

export type TripsCollectionState = SavedTrip[];

export const hasReservation = (trip: SavedTrip, pnrCode?: string): boolean =>
  trip.getAllPNR().some((pnr) => pnr.pnrCode === pnrCode);

/** Puts fresh reservations in the place of the held ones with their codes, wherever those are. */
const refresh = (
  trips: TripsCollectionState,
  fresh: readonly SavedReservation[],
): TripsCollectionState =>
  trips.map((trip) =>
    trip.getAllPNR().reduce((next, { pnrCode }, index) => {
      const reservation = fresh.find((pnr) => pnr.pnrCode === pnrCode);
      return reservation ? next.withPNRByIndex(index, reservation) : next;
    }, trip),
  );

const isHeld = (trips: TripsCollectionState, { pnrCode }: SavedReservation): boolean =>
  trips.some((trip) => hasReservation(trip, pnrCode));

function addFound(trips: TripsCollectionState, action: FoundReservations): TripsCollectionState {
  const found = toPNRCollection(action);
  const marks = {
    ...(action.operation === 'MANAGE' && { isCalledManage: true }),
    ...(action.operation === 'CHECKIN' && { isCalledCheckin: true }),
  };
  const marked = found.getAllPNR().map((pnr) => pnr.change(marks));
  if (marked.length === 0) return trips;
  return marked.some((pnr) => isHeld(trips, pnr))
    ? refresh(trips, marked)
    : [...trips, new PNRCollectionUIModel({ items: marked, warnings: found.warnings?.collection })];
}

/** The legs of a light look-up, whose flights stand in them without a leg's frame. */
const toLegs = (trip: PnrLight): BookedLegRecord[] =>
  (trip.bookedLegCollection ?? []).map(({ segments, legCode, ...leg }) => ({
    ...leg,
    segmentCollection: {
      legCode: legCode ?? segments.map(({ segmentCode }) => segmentCode).join('_'),
      segments: segments.map((segment) => ({ ...segment, segment })),
    },
  }));

function addLight(trips: TripsCollectionState, trip: PnrLight): TripsCollectionState {
  const reservation = new PNRUIModel({
    pnrCode: trip.reservationCode,
    lastName: trip.lastName,
    legs: toLegs(trip),
    flightItineraryType: trip.tripType,
    passengerNumbers: trip.passengerNumbers,
    isPnrLight: true,
    passengers: trip.passengers,
  });
  return isHeld(trips, reservation)
    ? refresh(trips, [reservation])
    : [...trips, new PNRCollectionUIModel({ items: [reservation] })];
}

/** Refreshes the member's trips that are held and appends the others. */
const addMemberTrips = (
  trips: TripsCollectionState,
  memberTrips: readonly UserProfilePNRUIModel[],
): TripsCollectionState => [
  ...refresh(trips, memberTrips),
  ...memberTrips
    .filter((trip) => !isHeld(trips, trip))
    .map((trip) => new TripsCollectionUIModel({ items: [trip] })),
];

/** Marks a reservation as in need of a refresh. */
const clearUpdatedTime = (trips: TripsCollectionState, pnrCode: string): TripsCollectionState =>
  trips.map((trip) =>
    trip
      .getAllPNR()
      .reduce(
        (next, pnr, index) =>
          pnr.pnrCode === pnrCode && pnr instanceof PNRUIModel
            ? next.withPNRByIndex(index, pnr.change({ updatedTime: undefined }))
            : next,
        trip,
      ),
  );

interface MemberTripsAnswer {
  isDuringSignIn?: boolean;
  /** Codes of the trips that were held when the request left. Later ones are not the answer's. */
  heldPnrCodes?: readonly string[];
  result?: { userProfile?: { myTrips?: { items?: readonly { pnrCode: string }[] } } };
}

export default createReducer<TripsCollectionState>([], {
  [tripCollectionActionTypes.REMOVE_TRIP]: (
    state,
    { payload }: ActionWith<{ payload: { pnrCode: string } }>,
  ) => keepOnly(state, (trip) => !hasReservation(trip, payload.pnrCode)),
  [tripCollectionActionTypes.CLEAN_OLD_PNRS]: (
    _state,
    { payload }: ActionWith<{ payload: TripsCollectionState }>,
  ) => [...payload],
  [tripCollectionActionTypes.RETRIEVE_USER_PROFILE_TRIPS_COLLECTION]: (
    state,
    { payload }: ActionWith<{ payload: { myTrips: readonly UserProfilePNRUIModel[] } }>,
  ) => addMemberTrips(state, payload.myTrips),
  [ActionTypes.RETRIEVE_USER_PROFILE_MY_TRIPS.SUCCESS]: (
    state,
    { isDuringSignIn, heldPnrCodes, result }: ActionWith<MemberTripsAnswer>,
  ) => {
    const memberTrips = result?.userProfile?.myTrips?.items;
    if (isDuringSignIn || !memberTrips) return state;
    const isWanted = ({ pnrCode }: SavedReservation) =>
      memberTrips.some((trip) => trip.pnrCode === pnrCode) ||
      (heldPnrCodes !== undefined && !heldPnrCodes.includes(pnrCode));
    return keepOnly(state, (trip) => trip.getAllPNR().some(isWanted));
  },

  [ActionTypes.RETRIEVE_PNR_FAIL_SILENT]: (
    state,
    { payload }: ActionWith<{ payload: { ticketNumber: string } }>,
  ) => clearUpdatedTime(state, payload.ticketNumber),
  [ActionTypes.RETRIVE_PNR_LIGHT.SUCCESS]: (
    state,
    { result }: ActionWith<{ result?: PnrLightAnswer }>,
  ) => (result?.data && !result.hasError ? addLight(state, result.data) : state),
  [ActionTypes.RETRIEVE_PNR.SUCCESS]: (state, action: FoundReservations) => addFound(state, action),

  [ActionTypes.SIGN_OUT_USER_PROFILE.SUCCESS]: () => [],
  [RT_ALL]: () => [],
});
