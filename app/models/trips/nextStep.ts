import { getTimaticOkPassengers } from '#/models/cart/timaticPassengers';

import type { BookedLegUIModel } from './BookedLegUIModel';
import { crossesAfterLanding } from './bridgePasses';
import { getLegCheckinCountDown, hasCheckinOpenedSince, isExternalLeg } from './checkinTiming';
import { LEG_CHECKIN_STATUS } from './legCheckinStatus';
import { canCheckIn } from './legOptions';
import {
  getActiveSegment,
  getHasLegTakenOfOrFlown,
  getLegFlightStatus,
  getShownStatus,
  hasLastFlightLeft,
} from './legProgress';
import type { PNRUIModel } from './PNRUIModel';
import { SEGMENT_FLIGHT_STATUS } from './segmentFlightStatus';
import {
  mustAllCheckInAtCounter,
  getIsAnyUserCheckedIn,
  getIsLegCheckinAvailable,
  hasEveryoneCheckedIn,
  willLegCheckinBeAvailable,
} from './travelerCheckin';

/** The most urgent step for the travelers of a leg, which its card shows. */
export type NextStep =
  /** `countdown` is empty from the moment at which check-in should open. */
  | { kind: 'wait'; countdown: string }
  | { kind: 'checkIn' }
  /**
   * The travelers have tried to check in, and the counter has to see their documents. They can try
   * again with other documents.
   */
  | { kind: 'papers' }
  /** Standby travelers can check in later than the others. */
  | { kind: 'tooEarly' }
  /**
   * Some travelers are checked in. `remaining` has the first names of those who can still check in:
   * undefined if there are none, and empty if only a summary of the trip is known. `late` has those
   * who have missed the check-in.
   */
  | { kind: 'passes'; remaining?: readonly string[]; late: readonly string[]; isStandBy: boolean }
  | { kind: 'standByList' }
  /** The airline has not confirmed a flight yet. */
  | { kind: 'held' }
  /** The travelers get their boarding passes at the airport. */
  | { kind: 'counter' }
  /** A partner airline does the check-in. Only standby travelers can start it here. */
  | { kind: 'partner'; countdown: string; canCheckIn: boolean }
  /** No traveler is checked in, and only the counter can still do it. */
  | { kind: 'closed' }
  /**
   * The travelers have to select another flight. `hasPasses` is true if they may need their
   * boarding passes for the flights before it.
   */
  | { kind: 'lost'; hasPasses: boolean }
  | { kind: 'none' };

const getPartnerStep = (leg: BookedLegUIModel): NextStep => {
  const countdown = getLegCheckinCountDown(leg);
  const isOpen = countdown === '' && !leg.isCheckinTimePassed();
  return { kind: 'partner', countdown, canCheckIn: isOpen && leg.isStandByReservation() };
};

const getTravelersNotCheckedIn = (pnr: PNRUIModel, leg: BookedLegUIModel) =>
  (pnr.getCartForLeg(leg.legCode)?.getAllTravelers().toArray() ?? []).filter(
    ({ checkinStatus, onStandByList }) => !checkinStatus && !onStandByList,
  );

const getLateTravelerNames = (pnr: PNRUIModel, leg: BookedLegUIModel): string[] => {
  const hasClosed = leg.checkinStatus === LEG_CHECKIN_STATUS.CLOSED;
  if (!hasClosed || getHasLegTakenOfOrFlown(leg) || !getIsAnyUserCheckedIn(pnr, leg.legCode)) {
    return [];
  }
  return getTimaticOkPassengers(getTravelersNotCheckedIn(pnr, leg));
};

export function getNextStep(
  pnr: PNRUIModel,
  leg: BookedLegUIModel,
  hasStoredPasses: boolean,
): NextStep {
  const hasPasses = hasStoredPasses || getIsAnyUserCheckedIn(pnr, leg.legCode);
  const { CANCELLED, ARRIVED } = SEGMENT_FLIGHT_STATUS;
  if (leg.needsRebooking) {
    const status = getLegFlightStatus(leg, getActiveSegment(leg));
    return { kind: 'lost', hasPasses: hasPasses && status !== CANCELLED && status !== ARRIVED };
  }
  if (hasLastFlightLeft(leg)) {
    return hasPasses && crossesAfterLanding(pnr, leg)
      ? { kind: 'passes', late: [], isStandBy: false }
      : { kind: 'none' };
  }
  if (isExternalLeg(leg)) return getPartnerStep(leg);

  const isStandBy = leg.isStandByReservation();
  if (hasPasses && pnr.tsaRequired) return { kind: 'counter' };
  const isBoarding = getShownStatus(leg, getActiveSegment(leg)) === 'BOARDING';
  if (leg.hasSegmentWithStatusHeld() && !isBoarding) return { kind: 'held' };
  const mustUseCounter = mustAllCheckInAtCounter(pnr, leg.legCode);
  const isComplete = !canCheckIn(pnr, leg) || mustUseCounter || hasEveryoneCheckedIn(pnr, leg);
  if (hasPasses) {
    const remaining = isComplete
      ? undefined
      : getTravelersNotCheckedIn(pnr, leg).flatMap(({ firstName }) => firstName || []);
    return { kind: 'passes', remaining, late: getLateTravelerNames(pnr, leg), isStandBy };
  }
  if (isStandBy && leg.isOnStandByList() && isComplete) return { kind: 'standByList' };
  if (canCheckIn(pnr, leg)) return { kind: mustUseCounter ? 'papers' : 'checkIn' };
  if (leg.isClosedForEarlyChk() && getIsLegCheckinAvailable(pnr, leg)) return { kind: 'tooEarly' };
  // Once boarding has started, only the counter can still confirm a flight.
  if (leg.isCheckinTimePassed() || leg.hasSegmentWithStatusHeld()) return { kind: 'closed' };
  if (!willLegCheckinBeAvailable(pnr, leg)) return { kind: 'none' };
  return hasCheckinOpenedSince(leg, pnr.updatedTime)
    ? { kind: 'checkIn' }
    : { kind: 'wait', countdown: getLegCheckinCountDown(leg) };
}
