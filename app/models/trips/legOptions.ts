import type { BookedLegUIModel } from './BookedLegUIModel';
import { isExternalLeg, isManaged } from './checkinTiming';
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
import { isForCounter } from './restrictedServices';
import { getIsLegCheckinAvailable } from './travelerCheckin';

// What the airline grants the travellers of a leg now. Whatever offers something asks here.

/** Whether somebody can check in here, or by a partner. */
export const canCheckIn = (pnr: PNRUIModel, leg: BookedLegUIModel): boolean => {
  if (leg.hasSegmentWithStatusHeld() || leg.isCheckinTimePassed()) return false;
  // First they choose another flight.
  if (leg.isClosedForEarlyChk() || leg.isBroken) return false;
  return (
    isExternalLeg(leg) || (getIsLegCheckinAvailable(pnr, leg) && !isForCounter(pnr, leg.legCode))
  );
};

/** Whether the travellers can change what they have told, as long as nobody has closed the flight. */
export const canAddDetails = (leg: BookedLegUIModel): boolean =>
  !getHasLegTakenOfOrFlown(leg) && !leg.isCheckinTimePassed();

/** Whether bags and seats can still be bought here. A partner sells its own once its check-in is open. */
export const canBuyExtras = (leg: BookedLegUIModel): boolean =>
  !leg.isSkyTeamCheckin &&
  canAddDetails(leg) &&
  !leg.isBroken &&
  (!isExternalLeg(leg) || isManaged(leg));

/** Whether somebody will still board here: on the way back nobody buys anything for the way out. */
export const isOpenForUpgrades = (leg: BookedLegUIModel): boolean =>
  !leg.isCheckinTimePassed() && !leg.isBroken;

export const canUpgrade = (pnr: PNRUIModel, leg: BookedLegUIModel): boolean =>
  !leg.isStandByReservation() &&
  !leg.isSkyTeamCheckin &&
  isOpenForUpgrades(leg) &&
  shouldShowUpgrade(leg) &&
  pnr.hasUpsellOffers(leg.legCode);

/** Whether the airline itself has changed the flights. */
const isUpset = (leg: BookedLegUIModel): boolean =>
  leg.isBroken ||
  leg.hasSegmentWithScheduleChanged() ||
  leg.segments.some(({ flightStatus }) => flightStatus === SEGMENT_FLIGHT_STATUS.DELAYED);

/**
 * Whether the airline has changed the travellers' plans: then another flight is free, with every fare. Who is owed the
 * way out may move the way back too.
 */
const isOwedFlight = (pnr: PNRUIModel, leg: BookedLegUIModel): boolean =>
  leg.isFreeToMove ||
  isUpset(leg) ||
  pnr
    .getAllLegs()
    .slice(0, (leg.legNumber ?? 1) - 1)
    .some((before) => isUpset(before) && !hasLastFlightLeft(before));

/** Whether the leg can be changed for another flight: until it leaves, and not with a Basic fare. */
export const canChangeFlight = (pnr: PNRUIModel, leg: BookedLegUIModel): boolean => {
  if (!isPaidPNR(pnr.reservationStatus) || hasLanded(leg)) return false;
  return isOwedFlight(pnr, leg)
    ? !hasLastFlightLeft(leg)
    : !getLegHasBasicFare(leg) && !getHasLegTakenOfOrFlown(leg);
};

/** Flights that the travellers cannot take, and in whose place they choose others. */
interface LostFlights {
  reason: 'cancelled' | 'missed';
  flights: readonly SegmentUIModel[];
  /** Those that the flights belong to. */
  legs: readonly BookedLegUIModel[];
}

/** What the travellers of these legs have lost, the cancelled flights first. */
export const getLostFlights = (
  pnr: PNRUIModel,
  legs: readonly BookedLegUIModel[] = pnr.getAllLegs(),
): LostFlights | undefined => {
  const cancelled = legs.filter((leg) => leg.isCancelled);
  if (cancelled.length > 0) {
    return {
      reason: 'cancelled',
      flights: cancelled.flatMap((leg) =>
        leg.segments.filter((_, place) => getLegFlightStatus(leg, place) === 'CANCELLED'),
      ),
      legs: cancelled,
    };
  }
  const missed = legs.filter((leg) => leg.isBroken && canChangeFlight(pnr, leg));
  return missed.length > 0
    ? {
        reason: 'missed',
        flights: missed.flatMap(({ segments }) => getMissedFlights(segments)),
        legs: missed,
      }
    : undefined;
};
