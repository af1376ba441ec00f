import type { BookedTraveler } from '#/models/cart/BookedTraveler';
import type { UserProfileSignInResponse } from '#/models/profile/profileResponses';
import type { UserProfilePNRUIModel } from '#/models/profile/UserProfilePNRUIModel';
import type { UserProfileUIModel } from '#/models/profile/UserProfileUIModel';
import type { BoardingPassCollectionUIModel } from '#/models/trips/BoardingPassCollectionUIModel';
import { BookedLegCollectionUIModel } from '#/models/trips/BookedLegCollectionUIModel';
import type { BookedLegRecord, BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import { CartPNRCollectionUIModel } from '#/models/trips/CartPNRCollectionUIModel';
import {
  isOnMemberTripList,
  isTripOwnedByAnotherMember,
} from '#/models/trips/isTripOwnedByAnotherMember';
import { withLiveStatus } from '#/models/trips/withLiveStatus';
import { mergeReservation, type ReservationSource } from '#/models/trips/mergeReservation';
import { pickHold } from '#/models/trips/onHold';
import { PNRCollectionUIModel } from '#/models/trips/PNRCollectionUIModel';
import type { PnrLight, PnrLightResponse } from '#/models/trips/pnrLight';
import { PNRUIModel } from '#/models/trips/PNRUIModel';
import type { ReservationList } from '#/models/trips/ReservationList';
import type { SegmentStatusUIModel } from '#/models/trips/SegmentStatusUIModel';
import type { WarningRecord } from '#/models/trips/WarningCollectionUIModel';

import { ProfileActionTypes, tripCollectionActionTypes } from './actionTypes';
import { ActionTypes } from './asyncActionTypes';
import { type ActionWith, createReducer } from './createReducer';
import { type ReservationsFoundAction, getFoundReservations } from './foundReservations';
import { filterStable } from './filterStable';

export const RT_ALL = 'RT_ALL';

/** A saved trip. Its list has exactly one reservation. */
export type SavedTrip = ReservationList<PNRUIModel>;

export type TripsCollectionState = SavedTrip[];

export const hasReservation = (trip: SavedTrip, pnrCode?: string): boolean =>
  trip.getAllPNR().some((pnr) => pnr.pnrCode === pnrCode);

/** Trips that do not change stay the same objects, and so does the list if no trip changes. */
const mapReservations = (
  trips: TripsCollectionState,
  change: (pnr: PNRUIModel) => PNRUIModel,
): TripsCollectionState => {
  const next = trips.map((trip) =>
    trip.getAllPNR().reduce((next, pnr, index) => {
      const updated = change(pnr);
      return updated === pnr ? next : next.withPNRByIndex(index, updated);
    }, trip),
  );
  return next.some((trip, index) => trip !== trips[index]) ? next : trips;
};

const isStored = (trips: TripsCollectionState, pnrCode: string): boolean =>
  trips.some((trip) => hasReservation(trip, pnrCode));

export function upsertReservation(
  trips: TripsCollectionState,
  fresh: PNRUIModel,
  source: ReservationSource,
  warnings?: readonly WarningRecord[],
): TripsCollectionState {
  if (!fresh.pnrCode) return trips;
  return isStored(trips, fresh.pnrCode)
    ? mapReservations(trips, (stored) =>
        stored.pnrCode === fresh.pnrCode ? mergeReservation(stored, fresh, source) : stored,
      )
    : [...trips, new PNRCollectionUIModel({ items: [fresh], warnings })];
}

const toLegs = (trip: PnrLight): BookedLegRecord[] =>
  (trip.bookedLegCollection ?? []).map(({ segments, legCode, ...leg }) => ({
    ...leg,
    segmentCollection: {
      legCode: legCode ?? segments.map(({ segmentCode }) => segmentCode).join('_'),
      segments: segments.map((segment) => ({ ...segment, segment })),
    },
  }));

const readLightTrip = (
  trip: PnrLight,
  ownership: Pick<PNRUIModel, 'owner' | 'addedAs'>,
): PNRUIModel =>
  new PNRUIModel({
    ...ownership,
    pnrCode: trip.reservationCode,
    lastName: trip.lastName,
    legs: toLegs(trip),
    flightItineraryType: trip.tripType,
    passengerNumbers: trip.passengerNumbers,
    isPnrLight: true,
    isCalledCheckin: false,
    passengers: trip.passengers,
  });

const readMemberTrip = (trip: UserProfilePNRUIModel, owner?: string): PNRUIModel =>
  new PNRUIModel({
    owner,
    pnrCode: trip.pnrCode,
    lastName: trip.lastName,
    legs: trip.getAllLegs(),
    reservationStatus: trip.pnrStatus,
    ...pickHold(trip),
    passengerNumbers: Number(trip.passengerNumbers) || null,
    creationDate: trip.creationDate,
    isCalledCheckin: false,
    isOnMemberList: true,
  });

type MemberTrips = readonly UserProfilePNRUIModel[];

const upsertMemberTrips = (trips: TripsCollectionState, memberTrips: MemberTrips, owner?: string) =>
  memberTrips.reduce(
    (next, trip) => upsertReservation(next, readMemberTrip(trip, owner), 'member'),
    trips,
  );

interface MemberTripsFields {
  listedPnrCodes?: readonly string[];
  result?: {
    userProfile?: Pick<UserProfileUIModel, 'ffNumber'> & {
      myTrips?: { items?: MemberTrips; isMissing?: boolean };
    };
  };
}

function syncWithMemberList(
  trips: TripsCollectionState,
  { listedPnrCodes = [], result }: ActionWith<MemberTripsFields>,
): TripsCollectionState {
  const { ffNumber, myTrips } = result?.userProfile ?? {};
  const memberTrips = myTrips?.items;
  if (!memberTrips || myTrips?.isMissing) return trips;
  const codes = memberTrips.map(({ pnrCode }) => pnrCode);
  const hasLeft = ({ pnrCode }: PNRUIModel) =>
    listedPnrCodes.includes(pnrCode) && !codes.includes(pnrCode);
  const storedMemberTrips = memberTrips.filter(({ pnrCode }) => isStored(trips, pnrCode));
  return upsertMemberTrips(
    filterStable(trips, (trip) => !trip.getAllPNR().every(hasLeft)),
    storedMemberTrips,
    ffNumber?.toString(),
  );
}

/**
 * Removes the trips of other members when a member signs in. Trips of guests stay. Trips on which
 * the new member also travels, and the trip for which they are buying something, now belong to
 * them.
 */
const claimTrips = (
  trips: TripsCollectionState,
  {
    result: { userProfile },
    pnrCode: purchasePnrCode,
  }: ActionWith<{ result: UserProfileSignInResponse; pnrCode?: string }>,
): TripsCollectionState => {
  const owner = userProfile?.ffNumber?.toString();
  const remaining = filterStable(
    trips,
    (trip) =>
      !trip
        .getAllPNR()
        .some((pnr) => isTripOwnedByAnotherMember(pnr, userProfile, purchasePnrCode)),
  );
  return mapReservations(remaining, (pnr) =>
    userProfile && pnr.owner !== undefined && pnr.owner !== owner
      ? pnr.change({ owner, isOnMemberList: isOnMemberTripList(pnr, userProfile) })
      : pnr,
  );
};

interface LiveStatus {
  pnrCode: string;
  legCode: string;
  statuses: readonly SegmentStatusUIModel[];
}

const changeLeg = (
  pnr: PNRUIModel,
  legCode: string,
  change: (leg: BookedLegUIModel) => BookedLegUIModel,
): PNRUIModel => {
  const legs = pnr.getAllLegs();
  const next = legs.map((leg) => (leg.legCode === legCode ? change(leg) : leg));
  return next.some((leg, index) => leg !== legs[index])
    ? pnr.change({ legs: new BookedLegCollectionUIModel(next) })
    : pnr;
};

/**
 * Once all travelers are checked in, the server may send the cart of the leg without them. Those
 * that the device has kept are checked in if they have a boarding pass.
 */
const checkInPassHolders = (
  pnr: PNRUIModel,
  { legCode, items }: BoardingPassCollectionUIModel,
): PNRUIModel => {
  const cart = pnr.getCartForLeg(legCode);
  const isNewlyCheckedIn = ({ checkinStatus, ticketNumber }: BookedTraveler) =>
    !checkinStatus && items.some((pass) => pass.ticketNumber === ticketNumber);
  if (cart?.numTravelers !== 0 || !cart.travelerInfo.some(isNewlyCheckedIn)) return pnr;
  const travelers = cart.travelerInfo.map((traveler) =>
    isNewlyCheckedIn(traveler) ? traveler.set('checkinStatus', true) : traveler,
  );
  const updatedCart = cart.set('travelerInfo', travelers);
  const carts = pnr.carts.getAllCarts().map((each) => (each === cart ? updatedCart : each));
  return pnr.change({ carts: new CartPNRCollectionUIModel(carts) });
};

export default createReducer<TripsCollectionState>()([], {
  [tripCollectionActionTypes.REMOVE_TRIP]: (
    state,
    { payload }: ActionWith<{ payload: { pnrCode: string } }>,
  ) => filterStable(state, (trip) => !hasReservation(trip, payload.pnrCode)),
  [tripCollectionActionTypes.CLEAN_OLD_PNRS]: (
    _state,
    { payload }: ActionWith<{ payload: TripsCollectionState }>,
  ) => payload,

  [ActionTypes.RETRIEVE_USER_PROFILE_MY_TRIPS.SUCCESS]: syncWithMemberList,
  [ActionTypes.ADD_MY_TRIPS_FLIGHT.SUCCESS]: syncWithMemberList,
  [ActionTypes.REMOVE_MY_TRIPS_FLIGHT.SUCCESS]: syncWithMemberList,
  [tripCollectionActionTypes.RETRIEVE_USER_PROFILE_TRIPS_COLLECTION]: (
    state,
    { payload }: ActionWith<{ payload: { myTrips: MemberTrips; owner?: string } }>,
  ) => upsertMemberTrips(state, payload.myTrips, payload.owner),
  [tripCollectionActionTypes.UPDATE_LIVE_STATUS]: (
    state,
    { payload }: ActionWith<{ payload: LiveStatus }>,
  ) =>
    mapReservations(state, (pnr) =>
      pnr.pnrCode === payload.pnrCode
        ? changeLeg(pnr, payload.legCode, (leg) => withLiveStatus(leg, payload.statuses))
        : pnr,
    ),
  [tripCollectionActionTypes.CHANGE_TRIP]: (
    state,
    { pnrCode, changes }: ActionWith<{ pnrCode: string; changes: Partial<PNRUIModel> }>,
  ) => mapReservations(state, (pnr) => (pnr.pnrCode === pnrCode ? pnr.change(changes) : pnr)),
  [ProfileActionTypes.SET_RESERVATION_STATUS_MY_TRIPS]: (
    state,
    { reservationCode, pnrStatus }: ActionWith<{ reservationCode: string; pnrStatus: string }>,
  ) =>
    mapReservations(state, (pnr) =>
      pnr.pnrCode === reservationCode ? pnr.change({ reservationStatus: pnrStatus }) : pnr,
    ),

  [ActionTypes.RETRIVE_PNR_LIGHT.SUCCESS]: (
    state,
    {
      result,
      owner,
      lastName,
    }: ActionWith<{ result?: PnrLightResponse; owner?: string; lastName: string }>,
  ) =>
    result && !result.hasError
      ? upsertReservation(state, readLightTrip(result.data, { owner, addedAs: lastName }), 'light')
      : state,
  [ActionTypes.RETRIEVE_PNR.SUCCESS]: (state, action: ReservationsFoundAction) => {
    const { reservations, source, warnings } = getFoundReservations(action);
    return reservations
      .filter(({ pnrCode }) => !action.isRefresh || isStored(state, pnrCode))
      .reduce((trips, pnr) => upsertReservation(trips, pnr, source, warnings), state);
  },

  [ActionTypes.RETRIEVE_BOARDING_PASSES.SUCCESS]: (
    state,
    { result }: ActionWith<{ result: BoardingPassCollectionUIModel }>,
  ) =>
    mapReservations(state, (pnr) =>
      pnr.pnrCode === result.pnr ? checkInPassHolders(pnr, result) : pnr,
    ),

  [ActionTypes.SIGN_IN_USER_PROFILE.SUCCESS]: claimTrips,
  [RT_ALL]: () => [],
});
