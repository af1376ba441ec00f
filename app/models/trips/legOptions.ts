import type { BookedLegUIModel } from './BookedLegUIModel';
import { isExternalLeg, isServedByManageBooking } from './checkinTiming';
import { getMissedFlights } from './connections';
import { getLegHasBasicFare, shouldShowUpgrade } from './itinerary';
import {
  getHasLegTakenOfOrFlown,
  getLegFlightStatus,
  hasLanded,
  hasLastFlightLeft,
} from './legProgress';
import { isPaidPNR } from './onHold';
import type { PNRUIModel } from './PNRUIModel';
import { SEGMENT_FLIGHT_STATUS } from './segmentFlightStatus';
import type { SegmentUIModel } from './SegmentUIModel';
import { getIsLegCheckinAvailable, mustUseCounter } from './travelerCheckin';

// These functions decide what the travelers can do with a leg. Screens must not decide it on their
// own.

/**
 * Also true if a partner airline does the check-in. False if only the counter can check in the
 * remaining travelers.
 */
export const canCheckIn = (pnr: PNRUIModel, leg: BookedLegUIModel): boolean => {
  if (leg.hasSegmentWithStatusHeld() || leg.isCheckinTimePassed()) return false;
  // Travelers who cannot take a flight have to select another one before they check in.
  if (leg.isClosedForEarlyChk() || leg.needsRebooking) return false;
  return isExternalLeg(leg) || (getIsLegCheckinAvailable(pnr, leg) && !mustUseCounter(pnr, leg));
};

export const canAddDetails = (leg: BookedLegUIModel): boolean =>
  !getHasLegTakenOfOrFlown(leg) && !leg.isCheckinTimePassed();

/** A partner airline sells its own ancillaries once its check-in is open. */
export const canBuyAncillaries = (leg: BookedLegUIModel): boolean =>
  !leg.isSkyTeamCheckin &&
  canAddDetails(leg) &&
  !leg.needsRebooking &&
  (!isExternalLeg(leg) || isServedByManageBooking(leg));

/**
 * True while travelers can still board the leg, so that nothing is sold for an outbound leg that is
 * over.
 */
export const isOpenForUpgrades = (leg: BookedLegUIModel): boolean =>
  !leg.isCheckinTimePassed() && !leg.needsRebooking;

export const canUpgrade = (pnr: PNRUIModel, leg: BookedLegUIModel): boolean =>
  !leg.isStandByReservation() &&
  !leg.isSkyTeamCheckin &&
  isOpenForUpgrades(leg) &&
  shouldShowUpgrade(leg) &&
  pnr.hasUpsellOffers(leg.legCode);

const isDisrupted = (leg: BookedLegUIModel): boolean =>
  !hasLastFlightLeft(leg) &&
  (leg.needsRebooking ||
    leg.segments.some(
      (flight) =>
        flight.hasScheduleChanged() || flight.flightStatus === SEGMENT_FLIGHT_STATUS.DELAYED,
    ));

/** If the outbound leg is disrupted, the travelers can change the return leg, too. */
const isEntitledToChange = (pnr: PNRUIModel, leg: BookedLegUIModel): boolean => {
  const legs = pnr.getAllLegs();
  return leg.isFreeToMove || legs.slice(0, legs.indexOf(leg) + 1).some(isDisrupted);
};

/**
 * Flights can be changed until the leg leaves, except with a Basic fare. After a disruption, they
 * can be changed with every fare, and also during the trip.
 */
export const canChangeFlight = (pnr: PNRUIModel, leg: BookedLegUIModel): boolean => {
  if (!isPaidPNR(pnr.reservationStatus) || hasLanded(leg)) return false;
  return isEntitledToChange(pnr, leg)
    ? !hasLastFlightLeft(leg)
    : !getLegHasBasicFare(leg) && !getHasLegTakenOfOrFlown(leg);
};

interface UnusableFlights {
  reason: 'cancelled' | 'missed';
  flights: readonly SegmentUIModel[];
}

export const getUnusableFlights = (
  pnr: PNRUIModel,
  legs: readonly BookedLegUIModel[] = pnr.getAllLegs(),
): UnusableFlights | undefined => {
  const canceledLegs = legs.filter((leg) => leg.isCanceled);
  if (canceledLegs.length > 0) {
    return {
      reason: 'cancelled',
      flights: canceledLegs.flatMap((leg) =>
        leg.segments.filter((_, index) => getLegFlightStatus(leg, index) === 'CANCELLED'),
      ),
    };
  }
  const missedLegs = legs.filter((leg) => leg.needsRebooking && isPaidPNR(pnr.reservationStatus));
  return missedLegs.length > 0
    ? {
        reason: 'missed',
        flights: missedLegs.flatMap(({ segments }) => getMissedFlights(segments)),
      }
    : undefined;
};
