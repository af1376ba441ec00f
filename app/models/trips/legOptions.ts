import type { BookedLegUIModel } from './BookedLegUIModel';
import { isExternalLeg, isManaged } from './checkinTiming';
import { getConnectionMinutes } from './flightTimes';
import { getLegHasBasicFare, shouldShowUpgrade } from './itinerary';
import { getHasLegTakenOfOrFlown, hasLanded, hasLastFlightLeft } from './legProgress';
import { isPaidPNR } from './onHold';
import type { PNRUIModel } from './PNRUIModel';
import { SEGMENT_FLIGHT_STATUS } from './segmentFlightStatus';
import { getIsLegCheckinAvailable } from './travelerCheckin';

// What the airline grants the travellers of a leg now. Whatever offers something asks here.

/** Whether somebody can check in here, or by a partner. */
export const canCheckIn = (pnr: PNRUIModel, leg: BookedLegUIModel): boolean => {
  if (leg.hasSegmentWithStatusHeld() || leg.isCheckinTimePassed()) return false;
  // First they choose another flight.
  if (leg.isClosedForEarlyChk() || leg.hasCancelledSegment()) return false;
  return getIsLegCheckinAvailable(pnr, leg) || isExternalLeg(leg);
};

/** Whether the travellers can change what they have told, as long as nobody has closed the flight. */
export const canAddDetails = (leg: BookedLegUIModel): boolean =>
  !getHasLegTakenOfOrFlown(leg) && !leg.isCheckinTimePassed();

/** Whether bags and seats can still be bought here. A partner sells its own once its check-in is open. */
export const canBuyExtras = (leg: BookedLegUIModel): boolean =>
  !leg.isSkyTeamCheckin &&
  canAddDetails(leg) &&
  !leg.hasCancelledSegment() &&
  (!isExternalLeg(leg) || isManaged(leg));

export const canUpgrade = (pnr: PNRUIModel, leg: BookedLegUIModel): boolean =>
  !leg.isStandByReservation() &&
  !leg.isSkyTeamCheckin &&
  !leg.isCheckinTimePassed() &&
  !leg.hasCancelledSegment() &&
  shouldShowUpgrade(leg) &&
  pnr.hasUpsellOffers(leg.legCode);

/** Whether the flight leaves before the one ahead of it has landed. */
const isMissed = ({ segments }: BookedLegUIModel): boolean =>
  segments.some((flight, place) => {
    const before = segments[place - 1];
    const planned = before?.layoverToNextSegmentsInMinutes ?? 0;
    return before !== undefined && planned > 0 && getConnectionMinutes(before, flight) === 0;
  });

/** Whether the airline itself has changed the travellers' plans: then another flight is free, with every fare. */
const isOwedFlight = (leg: BookedLegUIModel): boolean =>
  leg.hasCancelledSegment() ||
  leg.hasSegmentWithScheduleChanged() ||
  leg.segments.some(({ flightStatus }) => flightStatus === SEGMENT_FLIGHT_STATUS.DELAYED) ||
  isMissed(leg);

/** Whether the leg can be changed for another flight: until it leaves, and not with a Basic fare. */
export const canChangeFlight = (pnr: PNRUIModel, leg: BookedLegUIModel): boolean => {
  if (!isPaidPNR(pnr.reservationStatus) || hasLanded(leg)) return false;
  return isOwedFlight(leg)
    ? !hasLastFlightLeft(leg) || isMissed(leg)
    : !getLegHasBasicFare(leg) && !getHasLegTakenOfOrFlown(leg);
};
