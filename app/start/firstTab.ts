import { getExpectedDepartureMoment } from '#/models/trips/legMoments';
import { getNow } from '#/models/trips/dates';
import { hasLastFlightLeft, isCurrentOrUpcoming } from '#/models/trips/legProgress';
import type { RootState } from '#/store/asyncActions';

import { TabIndex } from '#/config/tabs';
import { getBookingStatus } from '#/store/booking/bookingStatus';

/** Check-in opens this long before a flight, and then the user needs the boarding pass. */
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
 * Opens the search if the user has an unfinished booking. If a flight leaves soon, opens Home,
 * which shows the boarding pass.
 */
export const getFirstTab = (
  state: Pick<RootState, 'booking' | 'orders' | 'tripsCollection'>,
): number =>
  getBookingStatus(state) === 'stored' && !isTraveling(state)
    ? TabIndex.BOOK_A_FLIGHT
    : TabIndex.HOME;
