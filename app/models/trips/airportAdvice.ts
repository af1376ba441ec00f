import { handleFormat } from '#/config/dates';
import type { Market } from '#/config/Market';
import type { TranslationKey } from '#/config/texts/translationKeys';
import TranslateManager from '#/config/TranslateManager';

import type { BookedLegUIModel } from './BookedLegUIModel';
import { getNow, type WallClock } from './dates';
import { formatDay } from './flightTimes';
import { getDepartureMoment, isBagDropClosed } from './legMoments';
import { hasBoardingBegun, hasFirstFlightLeft } from './legProgress';
import type { SegmentUIModel } from './SegmentUIModel';

export type AirportTask =
  'checkIn' | 'getPass' | 'meetStaff' | 'dropBags' | 'arrive' | 'joinStandby';

interface AdviceTexts {
  by: TranslationKey;
  now: TranslationKey;
  late: TranslationKey;
}

const texts: Readonly<Record<AirportTask, AdviceTexts>> = {
  checkIn: {
    by: 'NATIVE_AIRPORT_CHECK_IN_BY',
    now: 'NATIVE_PASSENGER_DETAILS_INELEGIBLE_CHECK_IN',
    late: 'NATIVE_AIRPORT_CHECK_IN_LATE',
  },
  getPass: {
    by: 'NATIVE_AIRPORT_PASS_BY',
    now: 'NATIVE_AIRPORT_PASS_NOW',
    late: 'NATIVE_AIRPORT_COUNTER_LATE',
  },
  meetStaff: {
    by: 'NATIVE_AIRPORT_COUNTER_BY',
    now: 'NATIVE_AIRPORT_COUNTER_NOW',
    late: 'NATIVE_AIRPORT_COUNTER_LATE',
  },
  dropBags: {
    by: 'NATIVE_AIRPORT_BAGS_BY',
    now: 'NATIVE_AIRPORT_BAGS_NOW',
    late: 'NATIVE_BAGGAGE_COUNTER_CLOSED',
  },
  arrive: {
    by: 'NATIVE_AIRPORT_ARRIVE_BY',
    now: 'NATIVE_AIRPORT_GATE_NOW',
    late: 'NATIVE_AIRPORT_GATE_NOW',
  },
  joinStandby: {
    by: 'NATIVE_AIRPORT_GATE_BY',
    now: 'NATIVE_AIRPORT_GATE_NOW',
    late: 'NATIVE_AIRPORT_GATE_NOW',
  },
};

const acrossBridge = {
  by: 'NATIVE_AIRPORT_CROSS_BY',
  now: 'NATIVE_AIRPORT_CROSS_NOW',
} as const;

const counterAcrossBridge = {
  by: 'NATIVE_AIRPORT_CROSS_TO_COUNTER_BY',
  now: 'NATIVE_AIRPORT_COUNTER_ACROSS_NOW',
} as const;

/** For travelers who walk across the border bridge to their flight. */
const textsAtBridge: Readonly<Record<AirportTask, AdviceTexts>> = {
  checkIn: { ...texts.checkIn, ...counterAcrossBridge },
  getPass: { ...texts.getPass, ...counterAcrossBridge },
  meetStaff: { ...texts.meetStaff, ...counterAcrossBridge },
  dropBags: texts.dropBags,
  arrive: { ...texts.arrive, ...acrossBridge },
  joinStandby: { ...texts.joinStandby, ...acrossBridge },
};

const getHoursBeforeDeparture = (leg: BookedLegUIModel, task: AirportTask): number => {
  if (task === 'joinStandby') return 1;
  const isShort = (task === 'arrive' || task === 'dropBags') && !leg.isInternationalFlight();
  return isShort ? 2 : 3;
};

const findWalkToFlight = ({ segments: [first] }: BookedLegUIModel): SegmentUIModel | undefined =>
  first?.isTJXSegment() ? first : undefined;

/** Returns when the travelers have to be at the airport, or at the border bridge before it. */
const getDeadline = (leg: BookedLegUIModel, task: AirportTask): WallClock | undefined => {
  const deadline = leg.firstFlight?.departureDateTime?.subtract(
    getHoursBeforeDeparture(leg, task),
    'hour',
  );
  const { departureDateTime: start, arrivalDateTime: end } = findWalkToFlight(leg) ?? {};
  if (!deadline || !start) return deadline;
  const crossing = deadline.subtract(end?.diff(start) ?? 0);
  return crossing.isBefore(start) ? crossing : start;
};

/**
 * Returns where the travelers of a leg have to be, and by when, such as "Be at the counter by 3:40
 * pm." The time follows the planned departure, because a delay can become shorter. Afterwards, the
 * advice also suits travelers who have already been there. Once boarding has begun, the counter can
 * no longer help; it stops taking bags before that. After the departure, the advice suits travelers
 * who have checked in at the counter, too, because the device may not know.
 */
export function getAirportAdvice(leg: BookedLegUIModel, task: AirportTask, market: Market): string {
  if (task === 'checkIn' && hasFirstFlightLeft(leg)) {
    return TranslateManager.get('NATIVE_AIRPORT_CHECK_IN_MISSED');
  }
  const { by, now, late } = (findWalkToFlight(leg) ? textsAtBridge : texts)[task];
  const flight = leg.firstFlight;
  const deadline = getDeadline(leg, task);
  const timeToDeparture = getDepartureMoment(leg)?.diff(getNow()) ?? 0;
  const localNow = flight?.departureDateTime?.subtract(timeToDeparture);
  if (deadline?.isAfter(localNow)) {
    const time = handleFormat({ date: deadline, ...market });
    const day = formatDay(deadline, market.language);
    const leavesToday = flight?.departureDateTime?.isSame(localNow, 'day');
    return TranslateManager.get(by, {
      time: leavesToday ? time : TranslateManager.get('NATIVE_AIRPORT_TIME_AND_DAY', { time, day }),
    });
  }
  const isLate =
    task === 'dropBags' ? isBagDropClosed(leg) : flight !== undefined && hasBoardingBegun(flight);
  return TranslateManager.get(isLate ? late : now);
}
