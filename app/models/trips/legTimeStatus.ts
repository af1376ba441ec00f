import type { BookedLegUIModel } from './BookedLegUIModel';
import { getExpectedDepartureMoment, getHoursToDeparture } from './legMoments';
import {
  getActiveSegment,
  getShouldBeVisibleInHome,
  getShownStatus,
  type ShownStatus,
} from './legProgress';
import { getNow } from './dates';
import type { PNRUIModel } from './PNRUIModel';

/** How a leg stands. It holds nothing that changes by the minute, so that a card is seldom rendered again. */
export interface LegTimeStatus {
  pnrCode: string;
  legCode: string;
  /** Whether the leg left so long ago that nothing can be done for it any more. */
  hasLeft: boolean;
  shouldBeVisibleInHome: boolean;
  shouldShowHomeSegmentStatus: boolean;
  /** Place of the flight that is under way or next. */
  activeSegment: number;
  /** How that flight stands. */
  status: ShownStatus;
  /** Whether there is time to offer better seats and a car. */
  hasTimeForOffers: boolean;
}

const HOURS_WITH_SEGMENT_STATUS = 4;
/** How long after its departure a leg can still be acted on. */
const MINUTES_WITH_ACTIONS = 20;

export function getLegTimeStatusModel(pnr: PNRUIModel, leg: BookedLegUIModel): LegTimeStatus {
  const hours = getHoursToDeparture(leg);
  const minutesToDeparture = getExpectedDepartureMoment(leg)?.diff(getNow(), 'minute') ?? 0;
  const shouldBeVisibleInHome = getShouldBeVisibleInHome(pnr, leg);
  const activeSegment = getActiveSegment(leg);
  return {
    pnrCode: pnr.pnrCode,
    legCode: leg.legCode,
    hasLeft: minutesToDeparture <= -MINUTES_WITH_ACTIONS,
    shouldBeVisibleInHome,
    shouldShowHomeSegmentStatus: hours <= HOURS_WITH_SEGMENT_STATUS,
    activeSegment,
    status: getShownStatus(leg, activeSegment),
    hasTimeForOffers: shouldBeVisibleInHome && hours >= 1,
  };
}
