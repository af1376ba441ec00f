import { shallowEqual } from 'react-redux';
import { createSelector } from 'reselect';

import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import { getLegTimeStatusModel, type LegTimeStatus } from '#/models/trips/legTimeStatus';
import { getPNRAndLegObjectSortedByAsencindgDate } from '#/models/trips/nextLeg';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { isPurchaseVoid, type PurchaseStatus } from '#/models/purchases/purchaseStatus';
import { getMinute } from '#/platform/clock';
import type { RootState } from '#/store/asyncActions';
import { getPurchaseStatuses } from '#/store/purchases/purchaseStatus';

import { createTimeAwareSelector } from './createTimeAwareSelector';
import { getAllPNRFromTripCollection } from './reservationSelectors';

type Trips = Pick<RootState, 'tripsCollection'>;

export interface TripLeg {
  pnr: PNRUIModel;
  leg: BookedLegUIModel;
}

export interface TimedLeg extends TripLeg {
  times: LegTimeStatus;
}

export const toLegKey = (pnrCode: string, legCode: string): string => `${pnrCode}_${legCode}`;

export const getAllPNRAndLegsFromTripCollectionSorted = createSelector(
  [getAllPNRFromTripCollection],
  (reservations): TripLeg[] => getPNRAndLegObjectSortedByAsencindgDate(reservations),
);

const reuseIfEqual = <Item extends object>(previous: Item | undefined, next: Item): Item =>
  previous && shallowEqual(previous, next) ? previous : next;

/**
 * All legs with their status at the current minute. A leg that has not changed keeps its object, so
 * that components that select it do not render again. Read it with `useTimeAwareSelector`, which
 * runs every minute.
 */
const getTimedLegs = (() => {
  let previousLegs = new Map<string, TimedLeg>();
  return createTimeAwareSelector(
    [getAllPNRAndLegsFromTripCollectionSorted, getMinute],
    (legs): TimedLeg[] => {
      previousLegs = new Map(
        legs.map(({ pnr, leg }) => {
          const key = toLegKey(pnr.pnrCode, leg.legCode);
          const previous = previousLegs.get(key);
          const times = reuseIfEqual(previous?.times, getLegTimeStatusModel(pnr, leg));
          return [key, reuseIfEqual(previous, { pnr, leg, times })];
        }),
      );
      return [...previousLegs.values()];
    },
  );
})();

export const getLegTimeStatusMapFromAllSortedPNRAndLegs = createTimeAwareSelector(
  [getTimedLegs],
  (legs): Readonly<Record<string, LegTimeStatus | undefined>> =>
    Object.fromEntries(
      legs.map(({ times }) => [toLegKey(times.pnrCode, times.legCode), times] as const),
    ),
);

export const getLegTimes = (
  state: Trips,
  pnrCode: string,
  legCode: string,
): LegTimeStatus | undefined =>
  getLegTimeStatusMapFromAllSortedPNRAndLegs(state)[toLegKey(pnrCode, legCode)];

/** True for trips that the airline cancels unless the user pays for them. */
const isAwaitingPayment = (purchase: PurchaseStatus): boolean =>
  purchase.kind !== 'paid' && purchase.kind !== 'unknown' && !isPurchaseVoid(purchase);

/**
 * The legs that Home shows, the earliest departure first: from less than eight days before the
 * departure until two hours after the arrival. The first leg of an unpaid trip is always included.
 * Use this selector wherever it matters whether Home shows a trip.
 */
export const getHomeLegs = createTimeAwareSelector(
  [getTimedLegs, getPurchaseStatuses],
  (legs, purchases) =>
    legs.filter(
      ({ pnr, leg, times }) =>
        times.shouldBeVisibleInHome ||
        (!times.hasLeft &&
          leg === pnr.getAllLegs()[0] &&
          isAwaitingPayment(purchases[pnr.pnrCode]!)),
    ),
);
