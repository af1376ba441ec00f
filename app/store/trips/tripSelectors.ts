import { createSelector } from 'reselect';

import { crossesAfterLanding } from '#/models/trips/bridgePasses';
import { hasLanded, isFetchedAfterLanding } from '#/models/trips/legProgress';
import { getNextDeparture } from '#/models/trips/nextLeg';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { summarizeTrip } from '#/models/trips/tripSummary';
import { getMinute } from '#/platform/clock';
import type { RootState } from '#/store/asyncActions';
import { getPurchaseStatuses } from '#/store/purchases/purchaseStatus';
import { getLanguage } from '#/store/sessionSelectors';

import { createTimeAwareSelector } from './createTimeAwareSelector';
import { getAllPNRFromTripCollection } from './reservationSelectors';

export const getTripSummary = createSelector(
  [
    (_state: RootState, pnr: PNRUIModel) => pnr,
    ({ airport }: RootState) => airport.airportsMapModel,
    getLanguage,
  ],
  summarizeTrip,
);

const isOver = (pnr: PNRUIModel): boolean => {
  const lastLeg = pnr.getAllLegs().at(-1);
  return (
    lastLeg !== undefined &&
    hasLanded(lastLeg) &&
    isFetchedAfterLanding(pnr) &&
    !crossesAfterLanding(pnr, lastLeg)
  );
};

const toDepartureOfLastLeg = (pnr: PNRUIModel) =>
  pnr.getAllLegs().at(-1)?.departureDateTime?.valueOf() ?? 0;

/**
 * The trips that are not over: current journeys first, then by the next departure. Expired holds
 * come last.
 */
export const getAllActivePNRFromTripCollection = createTimeAwareSelector(
  [getAllPNRFromTripCollection, getPurchaseStatuses, getMinute],
  (reservations, purchases) => {
    const getRank = ({ pnrCode }: PNRUIModel) =>
      Number(['expired', 'cancelled'].includes(purchases[pnrCode]!.kind));
    return reservations
      .filter((pnr) => !isOver(pnr))
      .sort((a, b) => getRank(a) - getRank(b) || getNextDeparture(a) - getNextDeparture(b));
  },
);

export const getAllPreviousPNRFromTripCollection = createTimeAwareSelector(
  [getAllPNRFromTripCollection, getMinute],
  (reservations) =>
    reservations.filter(isOver).sort((a, b) => toDepartureOfLastLeg(b) - toDepartureOfLastLeg(a)),
);
