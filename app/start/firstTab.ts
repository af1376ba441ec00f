import { getExpectedDepartureMoment } from '#/models/trips/legMoments';
import { getNow } from '#/models/trips/dates';
import { hasLastFlightLeft, isCurrentOrUpcoming } from '#/models/trips/legProgress';
import type { RootState } from '#/store/asyncActions';
import { getBookingStatus } from '#/store/bookingStatus';

import { TabIndex } from '#/config/tabs';

/** So long before a flight its traveller checks in, and then needs the pass at hand. */
const HOURS_OF_TRAVEL = 24;

const isTraveling = ({ tripsCollection }: Pick<RootState, 'tripsCollection'>): boolean =>
  tripsCollection
    .flatMap((trip) => trip.getAllPNR())
    .flatMap((pnr) => pnr.getAllLegs())
    .some((leg) => {
      const hours = getExpectedDepartureMoment(leg)?.diff(getNow(), 'hour') ?? Infinity;
      return (
        hours < HOURS_OF_TRAVEL &&
        !leg.isCanceled &&
        isCurrentOrUpcoming(leg) &&
        !hasLastFlightLeft(leg)
      );
    });

/**
 * Whoever was booking finds the search filled in, which leads on to what they chose. All others begin on Home, and
 * so does who flies soon: their pass is there.
 */
export const getFirstTab = (
  state: Pick<RootState, 'booking' | 'orders' | 'tripsCollection'>,
): number =>
  getBookingStatus(state) === 'kept' && !isTraveling(state)
    ? TabIndex.BOOK_A_FLIGHT
    : TabIndex.HOME;
