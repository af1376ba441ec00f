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
import { getIsLegCheckinAvailable } from './travelerCheckin';

// What the airline grants the travellers of a leg now. Whatever offers something asks here.

/** Whether somebody can check in here, or by a partner. */
export const canCheckIn = (pnr: PNRUIModel, leg: BookedLegUIModel): boolean => {
  if (leg.hasSegmentWithStatusHeld() || leg.isCheckinTimePassed()) return false;
  // First they choose another flight.
  if (leg.isClosedForEarlyChk() || leg.needsRebooking) return false;
  return isExternalLeg(leg) || getIsLegCheckinAvailable(pnr, leg);
};

/** Whether the travellers can change what they have told, as long as nobody has closed the flight. */
export const canAddDetails = (leg: BookedLegUIModel): boolean =>
  !getHasLegTakenOfOrFlown(leg) && !leg.isCheckinTimePassed();

/** Whether bags and seats can still be bought here. A partner sells its own once its check-in is open. */
export const canBuyAncillaries = (leg: BookedLegUIModel): boolean =>
  !leg.isSkyTeamCheckin &&
  canAddDetails(leg) &&
  !leg.needsRebooking &&
  (!isExternalLeg(leg) || isServedByManageBooking(leg));

/** Whether somebody will still board here: on the way back nobody buys anything for the way out. */
export const isOpenForUpgrades = (leg: BookedLegUIModel): boolean =>
  !leg.isCheckinTimePassed() && !leg.needsRebooking;

export const canUpgrade = (pnr: PNRUIModel, leg: BookedLegUIModel): boolean =>
  !leg.isStandByReservation() &&
  !leg.isSkyTeamCheckin &&
  isOpenForUpgrades(leg) &&
  shouldShowUpgrade(leg) &&
  pnr.hasUpsellOffers(leg.legCode);

/** Whether the airline has upset a leg that is still ahead: a flight is moved, late, cancelled or missed. */
const isDisrupted = (leg: BookedLegUIModel): boolean =>
  !hasLastFlightLeft(leg) &&
  (leg.needsRebooking ||
    leg.segments.some(
      (flight) =>
        flight.hasScheduleChanged() || flight.flightStatus === SEGMENT_FLIGHT_STATUS.DELAYED,
    ));

/** Who is owed another way out may move the way back too. */
const isEntitledToChange = (pnr: PNRUIModel, leg: BookedLegUIModel): boolean => {
  const legs = pnr.getAllLegs();
  return leg.isFreeToMove || legs.slice(0, legs.indexOf(leg) + 1).some(isDisrupted);
};

/**
 * Whether the leg can be changed for another flight: until it leaves, and not with a Basic fare. Whoever is owed another
 * flight gets one with every fare, on the way too.
 */
export const canChangeFlight = (pnr: PNRUIModel, leg: BookedLegUIModel): boolean => {
  if (!isPaidPNR(pnr.reservationStatus) || hasLanded(leg)) return false;
  return isEntitledToChange(pnr, leg)
    ? !hasLastFlightLeft(leg)
    : !getLegHasBasicFare(leg) && !getHasLegTakenOfOrFlown(leg);
};

/** Flights that the travellers cannot take, and in whose place they choose others. */
interface UnusableFlights {
  reason: 'cancelled' | 'missed';
  flights: readonly SegmentUIModel[];
}

/** What the travellers of these legs have lost, the cancelled flights first. */
export const getUnusableFlights = (
  pnr: PNRUIModel,
  legs: readonly BookedLegUIModel[] = pnr.getAllLegs(),
): UnusableFlights | undefined => {
  const cancelled = legs.filter((leg) => leg.isCanceled);
  if (cancelled.length > 0) {
    return {
      reason: 'cancelled',
      flights: cancelled.flatMap((leg) =>
        leg.segments.filter((_, place) => getLegFlightStatus(leg, place) === 'CANCELLED'),
      ),
    };
  }
  const missed = legs.filter((leg) => leg.needsRebooking && isPaidPNR(pnr.reservationStatus));
  return missed.length > 0
    ? {
        reason: 'missed',
        flights: missed.flatMap(({ segments }) => getMissedFlights(segments)),
      }
    : undefined;
};
