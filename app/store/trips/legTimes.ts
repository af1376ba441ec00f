import { shallowEqual } from 'react-redux';
import { createSelector } from 'reselect';

import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import { getLegTimeStatusModel, type LegTimeStatus } from '#/models/trips/legTimeStatus';
import { getPNRAndLegObjectSortedByAsencindgDate } from '#/models/trips/nextLeg';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { isPurchaseVoid, type PurchaseStatus } from '#/models/purchases/purchaseStatus';
import { getMinute } from '#/platform/clock';
import { getAllPNRFromTripCollection } from '#/store/api/reservationSelectors';
import type { RootState } from '#/store/asyncActions';
import { getPurchaseStatuses } from '#/store/purchases/purchaseStatus';

import { createTimeAwareSelector } from './createTimeAwareSelector';

type Trips = Pick<RootState, 'tripsCollection'>;

/** A leg with its reservation. */
export interface TripLeg {
  pnr: PNRUIModel;
  leg: BookedLegUIModel;
}

/** A leg with its reservation, and how it stands now. */
export interface TimedLeg extends TripLeg {
  times: LegTimeStatus;
}

export const toLegKey = (pnrCode: string, legCode: string): string => `${pnrCode}_${legCode}`;

/** Every leg of every saved trip, the earliest departure first. */
export const getAllPNRAndLegsFromTripCollectionSorted = createSelector(
  [getAllPNRFromTripCollection],
  (reservations): TripLeg[] => getPNRAndLegObjectSortedByAsencindgDate(reservations),
);

/** The former record where nothing has changed. */
const reuseIfEqual = <Item extends object>(former: Item | undefined, next: Item): Item =>
  former && shallowEqual(former, next) ? former : next;

/**
 * Every leg with how it stands at this minute. A leg of which nothing has changed keeps its record, so a
 * component that selects it is not rendered again. Read it by `useTimeAwareSelector`, which asks again every minute.
 */
const getTimedLegs = (() => {
  let former = new Map<string, TimedLeg>();
  return createTimeAwareSelector(
    [getAllPNRAndLegsFromTripCollectionSorted, getMinute],
    (legs): TimedLeg[] => {
      former = new Map(
        legs.map(({ pnr, leg }) => {
          const key = toLegKey(pnr.pnrCode, leg.legCode);
          const held = former.get(key);
          const times = reuseIfEqual(held?.times, getLegTimeStatusModel(pnr, leg));
          return [key, reuseIfEqual(held, { pnr, leg, times })];
        }),
      );
      return [...former.values()];
    },
  );
})();

/** How each leg stands, by reservation code, "_" and leg code. */
export const getLegTimeStatusMapFromAllSortedPNRAndLegs = createTimeAwareSelector(
  [getTimedLegs],
  (legs): Readonly<Record<string, LegTimeStatus | undefined>> =>
    Object.fromEntries(
      legs.map(({ times }) => [toLegKey(times.pnrCode, times.legCode), times] as const),
    ),
);

/** How one leg stands. */
export const getLegTimes = (
  state: Trips,
  pnrCode: string,
  legCode: string,
): LegTimeStatus | undefined =>
  getLegTimeStatusMapFromAllSortedPNRAndLegs(state)[toLegKey(pnrCode, legCode)];

/** Whether a trip is yet to be paid, and lost if nobody thinks of it. */
const isAwaitingPayment = (purchase: PurchaseStatus): boolean =>
  purchase.kind !== 'paid' && purchase.kind !== 'unknown' && !isPurchaseVoid(purchase);

/**
 * The legs that Home shows, the earliest departure first: from less than eight days before the departure until
 * two hours after the arrival, and the first one of a trip that waits for its payment whatever its date. Whoever has
 * to know whether Home shows a trip asks here.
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
