import type { BookedTraveler } from '#/models/cart/BookedTraveler';
import { getNamesWithInfant } from '#/models/cart/travelerNames';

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
  hasBoardingBegun,
  hasLanded,
  hasLastFlightLeft,
} from './legProgress';
import type { PNRUIModel } from './PNRUIModel';
import { SEGMENT_FLIGHT_STATUS } from './segmentFlightStatus';
import {
  type CounterReason,
  getIsAnyUserCheckedIn,
  getIsLegCheckinAvailable,
  getNamesWithoutDocuments,
  getRemainingTravelers,
  hasEveryoneCheckedIn,
  mayAllBeCheckedIn,
  mustUseCounter,
  willLegCheckinBeAvailable,
} from './travelerCheckin';

export type NextStep =
  /** `countdown` is empty from the moment at which check-in should open. */
  | { kind: 'wait'; countdown: string }
  /** `atCounter` has the names of travelers whom only the counter can check in. */
  | { kind: 'checkIn'; atCounter: readonly string[] }
  /**
   * The travelers have tried to check in, and the counter has to see their documents. They can try
   * again with other documents.
   */
  | { kind: 'showDocuments' }
  | { kind: 'standbyTooEarly' }
  | { kind: 'standByListFull' }
  /**
   * Some travelers are checked in. `remaining` has the first names of those who can still check in:
   * undefined if there are none, and empty if only a summary of the trip is known.
   */
  | {
      kind: 'passes';
      remaining?: readonly string[];
      atCounter: readonly string[];
      isStandBy: boolean;
    }
  | { kind: 'standByList' }
  | { kind: 'unconfirmed' }
  /**
   * The travelers are checked in, and get their boarding passes at the airport. `lackingDocuments`
   * has the names of those who can still add travel documents here.
   */
  | { kind: 'passesAtCounter'; lackingDocuments: readonly string[] }
  /** A partner airline does the check-in. Only standby travelers can start it here. */
  | { kind: 'partner'; countdown: string; canCheckIn: boolean }
  /** No traveler is checked in, and only the counter can do it. */
  | { kind: 'checkInAtCounter'; reasons: readonly CounterReason[] }
  /**
   * No traveler is checked in, and the counter can no longer do it. Travelers who miss the flight
   * lose the next ones.
   */
  | { kind: 'tooLate' }
  /**
   * The flight has landed, probably without the travelers. They may still have been on board, because
   * the counter can report a check-in late.
   */
  | { kind: 'missed' }
  /**
   * The travelers have to select another flight. `hasPasses` is true if they may need their
   * boarding passes for the flights before it.
   */
  | { kind: 'rebook'; hasPasses: boolean }
  | { kind: 'none' };

const getPartnerStep = (leg: BookedLegUIModel): NextStep => {
  const countdown = getLegCheckinCountDown(leg);
  const isOpen = countdown === '' && !leg.isCheckinTimePassed();
  return { kind: 'partner', countdown, canCheckIn: isOpen && leg.isStandByReservation() };
};

/** True if the traveler has tried to check in, and the counter has to see the documents. */
const mustShowDocuments = ({ ineligibleReasons }: BookedTraveler): boolean =>
  ineligibleReasons.includes('DOCUMENTS');

const getNamesAtCounter = (pnr: PNRUIModel, leg: BookedLegUIModel): string[] => {
  if (getHasLegTakenOfOrFlown(leg)) return [];
  const { inApp, atCounter } = getRemainingTravelers(pnr, leg);
  const hasClosed =
    leg.checkinStatus === LEG_CHECKIN_STATUS.CLOSED && getIsAnyUserCheckedIn(pnr, leg.legCode);
  return [
    ...inApp.filter((traveler) => hasClosed || mustShowDocuments(traveler)),
    ...atCounter,
  ].map(getNamesWithInfant);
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
    return { kind: 'rebook', hasPasses: hasPasses && status !== CANCELLED && status !== ARRIVED };
  }
  if (hasLastFlightLeft(leg)) {
    if (hasPasses && crossesAfterLanding(pnr, leg)) {
      return { kind: 'passes', atCounter: [], isStandBy: false };
    }
    const isLastLeg = pnr.getAllLegs().at(-1)?.legCode === leg.legCode;
    const { inApp, atCounter } = getRemainingTravelers(pnr, leg);
    const isUnused = !hasPasses && !isExternalLeg(leg) && inApp.length + atCounter.length > 0;
    if (isLastLeg || !isUnused) return { kind: 'none' };
    return { kind: hasLanded(leg) ? 'missed' : 'tooLate' };
  }
  // After the first flight, travelers change to a flight that another airline may operate.
  if (isExternalLeg(leg)) {
    return getHasLegTakenOfOrFlown(leg) ? { kind: 'none' } : getPartnerStep(leg);
  }

  const isStandBy = leg.isStandByReservation();
  if (hasPasses && pnr.tsaRequired) {
    return {
      kind: 'passesAtCounter',
      lackingDocuments: getNamesWithoutDocuments(pnr, leg.legCode),
    };
  }
  const isBoarding = getShownStatus(leg, getActiveSegment(leg)) === 'BOARDING';
  if (leg.hasSegmentWithStatusHeld() && !isBoarding) return { kind: 'unconfirmed' };
  const canCheckInHere = canCheckIn(pnr, leg);
  const { inApp, reasons } = getRemainingTravelers(pnr, leg);
  const mustAllShowDocuments = inApp.length > 0 && inApp.every(mustShowDocuments);
  const isComplete =
    !canCheckInHere ||
    hasEveryoneCheckedIn(pnr, leg) ||
    (hasStoredPasses && mayAllBeCheckedIn(pnr, leg));
  if (hasPasses) {
    const remaining =
      isComplete || mustAllShowDocuments
        ? undefined
        : inApp.flatMap(({ firstName }) => firstName || []);
    return { kind: 'passes', remaining, atCounter: getNamesAtCounter(pnr, leg), isStandBy };
  }
  if (isStandBy && leg.isOnStandByList() && isComplete) return { kind: 'standByList' };
  if (canCheckInHere && leg.isStandByListFull()) return { kind: 'standByListFull' };
  const checkInStep: NextStep = { kind: 'checkIn', atCounter: getNamesAtCounter(pnr, leg) };
  if (canCheckInHere) return mustAllShowDocuments ? { kind: 'showDocuments' } : checkInStep;
  const isOpen = getIsLegCheckinAvailable(pnr, leg);
  if (leg.isClosedForEarlyChk() && isOpen) return { kind: 'standbyTooEarly' };
  // Once boarding has started, only the counter can still confirm a flight.
  if (isOpen || leg.isCheckinTimePassed() || leg.hasSegmentWithStatusHeld()) {
    const isTooLate = leg.firstFlight !== undefined && hasBoardingBegun(leg.firstFlight);
    return isTooLate ? { kind: 'tooLate' } : { kind: 'checkInAtCounter', reasons };
  }
  if (!willLegCheckinBeAvailable(pnr, leg)) return { kind: 'none' };
  if (!hasCheckinOpenedSince(leg, pnr.updatedTime)) {
    return { kind: 'wait', countdown: getLegCheckinCountDown(leg) };
  }
  return mustUseCounter(pnr, leg) ? { kind: 'checkInAtCounter', reasons } : checkInStep;
}
