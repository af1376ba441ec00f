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
import { isRescheduled } from './scheduleTexts';

/** Contains nothing that changes every minute, so that cards rarely render again. */
export interface LegTimeStatus {
  pnrCode: string;
  legCode: string;
  /** True if the leg left so long ago that the travelers can no longer do anything for it. */
  hasLeft: boolean;
  shouldBeVisibleInHome: boolean;
  shouldShowHomeSegmentStatus: boolean;
  activeSegment: number;
  /** Undefined instead of ON_TIME while a notice says that the times have changed. */
  status?: ShownStatus;
  hasTimeForOffers: boolean;
}

const HOURS_WITH_SEGMENT_STATUS = 4;
const MINUTES_WITH_ACTIONS = 20;

export function getLegTimeStatusModel(pnr: PNRUIModel, leg: BookedLegUIModel): LegTimeStatus {
  const hours = getHoursToDeparture(leg);
  const minutesToDeparture = getExpectedDepartureMoment(leg)?.diff(getNow(), 'minute') ?? 0;
  const shouldBeVisibleInHome = getShouldBeVisibleInHome(pnr, leg);
  const activeSegment = getActiveSegment(leg);
  const status = getShownStatus(leg, activeSegment);
  return {
    pnrCode: pnr.pnrCode,
    legCode: leg.legCode,
    hasLeft: minutesToDeparture <= -MINUTES_WITH_ACTIONS,
    shouldBeVisibleInHome,
    shouldShowHomeSegmentStatus: hours <= HOURS_WITH_SEGMENT_STATUS,
    activeSegment,
    status: status === 'ON_TIME' && isRescheduled(leg) ? undefined : status,
    hasTimeForOffers: shouldBeVisibleInHome && hours >= 1,
  };
}
