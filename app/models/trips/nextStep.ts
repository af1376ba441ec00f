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

/** What comes next for the travellers of a leg, as its card offers it. */
export type NextStep =
  /** `countdown` is empty from the moment at which check-in should open. */
  | { kind: 'wait'; countdown: string }
  | { kind: 'checkIn' }
  /** They have tried, and the counter has to see their papers. With others the app may still check them in. */
  | { kind: 'papers' }
  /** Who stands by for a seat checks in later than the others. */
  | { kind: 'tooEarly' }
  /**
   * Of the others some are `left` who can still check in, named unless only a summary of the trip is known, or have come too
   * `late` for it, and some stand by.
   */
  | { kind: 'passes'; left?: readonly string[]; late: readonly string[]; isStandBy: boolean }
  /** The travellers are on the stand-by list. */
  | { kind: 'standByList' }
  /** The airline has yet to confirm a flight. */
  | { kind: 'held' }
  /** The passes are handed out at the airport. */
  | { kind: 'counter' }
  /** Another airline checks the travellers in; those who stand by for a seat begin here. */
  | { kind: 'partner'; countdown: string; canCheckIn: boolean }
  /** Nobody has checked in, and only the counter still can. */
  | { kind: 'closed' }
  /** They choose another flight. Those before the one that they cannot take may still need their passes. */
  | { kind: 'lost'; hasPasses: boolean }
  | { kind: 'none' };

const getPartnerStep = (leg: BookedLegUIModel): NextStep => {
  const countdown = getLegCheckinCountDown(leg);
  const isOpen = countdown === '' && !leg.isCheckinTimePassed();
  return { kind: 'partner', countdown, canCheckIn: isOpen && leg.isStandByReservation() };
};

/** Who has neither checked in nor joined the list for a free seat. */
const getTravelersNotCheckedIn = (pnr: PNRUIModel, leg: BookedLegUIModel) =>
  (pnr.getCartForLeg(leg.legCode)?.getAllTravelers().toArray() ?? []).filter(
    ({ checkinStatus, onStandByList }) => !checkinStatus && !onStandByList,
  );

/** The names of who has not checked in before that has closed, while others have. */
const getLateTravelerNames = (pnr: PNRUIModel, leg: BookedLegUIModel): string[] => {
  const hasClosed = leg.checkinStatus === LEG_CHECKIN_STATUS.CLOSED;
  if (!hasClosed || getHasLegTakenOfOrFlown(leg) || !getIsAnyUserCheckedIn(pnr, leg.legCode)) {
    return [];
  }
  return getTimaticOkPassengers(getTravelersNotCheckedIn(pnr, leg));
};

/** The one step of a paid leg that is most urgent now. `hasStoredPasses` tells of passes on the device. */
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
  const areLeft = mustAllCheckInAtCounter(pnr, leg.legCode);
  const isComplete = !canCheckIn(pnr, leg) || areLeft || hasEveryoneCheckedIn(pnr, leg);
  if (hasPasses) {
    const left = isComplete
      ? undefined
      : getTravelersNotCheckedIn(pnr, leg).flatMap(({ firstName }) => firstName || []);
    return { kind: 'passes', left, late: getLateTravelerNames(pnr, leg), isStandBy };
  }
  if (isStandBy && leg.isOnStandByList() && isComplete) return { kind: 'standByList' };
  if (canCheckIn(pnr, leg)) return { kind: areLeft ? 'papers' : 'checkIn' };
  if (leg.isClosedForEarlyChk() && getIsLegCheckinAvailable(pnr, leg)) return { kind: 'tooEarly' };
  // Once it boards, nobody waits any longer for a flight to be confirmed.
  if (leg.isCheckinTimePassed() || leg.hasSegmentWithStatusHeld()) return { kind: 'closed' };
  if (!willLegCheckinBeAvailable(pnr, leg)) return { kind: 'none' };
  return hasCheckinOpenedSince(leg, pnr.updatedTime)
    ? { kind: 'checkIn' }
    : { kind: 'wait', countdown: getLegCheckinCountDown(leg) };
}
