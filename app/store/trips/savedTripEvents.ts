import type { UserProfilePNRUIModel } from '#/models/profile/UserProfilePNRUIModel';
import { getNow } from '#/models/trips/dates';
import { LEG_CHECKIN_STATUS } from '#/models/trips/legCheckinStatus';
import { getArrivalMoment } from '#/models/trips/legMoments';

export const SAVED_TRIP_EVENTS = {
  ON_HOLD: 'Saved On Hold',
  NOT_ON_HOLD: 'Not Saved On Hold',
  ACTIVE: 'Save Active Trips',
  NOT_ACTIVE: 'Not Save Active Trips',
  TRANSBORDER: 'Saved Transborder',
  DOMESTIC: 'Saved Domestic',
  INTERNATIONAL: 'Saved International',
  CODESHARE: 'Saved Codeshare',
  OLD_TRIPS: 'Saved Old Trips',
  NOT_OLD_TRIPS: 'Not Saved Old Trips',
} as const;

const TRIP_MARKETS = ['TRANSBORDER', 'DOMESTIC', 'INTERNATIONAL'] as const;

interface SavedTripEvent {
  myTripsType: string;
  numRes?: number;
}

type Trip = UserProfilePNRUIModel;

const isActive = (trip: Trip): boolean => {
  const lastLeg = trip.getAllLegs().at(-1);
  const arrival = lastLeg && getArrivalMoment(lastLeg);
  return arrival !== undefined && !arrival.isBefore(getNow());
};

const isFlownByPartner = (trip: Trip): boolean =>
  trip
    .getAllLegs()
    .some(({ checkinStatus }) => checkinStatus === LEG_CHECKIN_STATUS.CLOSED_NOT_OPERATED_BY_QV);

export const countSavedTrips = (trips: readonly Trip[]): SavedTripEvent[] => {
  const count = (kind: keyof typeof SAVED_TRIP_EVENTS, numRes: number): SavedTripEvent[] =>
    numRes > 0 ? [{ myTripsType: SAVED_TRIP_EVENTS[kind], numRes }] : [];
  const countOrNone = (kind: 'ACTIVE' | 'ON_HOLD' | 'OLD_TRIPS', numRes: number) =>
    numRes > 0 ? count(kind, numRes) : [{ myTripsType: SAVED_TRIP_EVENTS[`NOT_${kind}`] }];

  const active = trips.filter(isActive);
  return [
    ...countOrNone('ACTIVE', active.length),
    ...TRIP_MARKETS.flatMap((market) =>
      count(market, active.filter((trip) => trip.market === market).length),
    ),
    ...count('CODESHARE', active.filter(isFlownByPartner).length),
    ...countOrNone('ON_HOLD', active.filter(({ tripType }) => tripType === 'ON_HOLD').length),
    ...countOrNone('OLD_TRIPS', trips.length - active.length),
  ];
};
