import { handleFormat } from '#/config/dates';
import type { Market } from '#/config/Market';
import TranslateManager from '#/config/TranslateManager';

import type { BookedLegUIModel } from './BookedLegUIModel';
import { getNow } from './dates';
import { formatDay } from './flightTimes';
import { getDepartureMoment } from './legMoments';
import { hasBoardingBegun } from './legProgress';

export type AirportTask = 'checkIn' | 'meetStaff' | 'arrive' | 'joinStandby';

const texts = {
  checkIn: {
    by: 'NATIVE_AIRPORT_CHECK_IN_BY',
    now: 'NATIVE_PASSENGER_DETAILS_INELEGIBLE_CHECK_IN',
    late: 'NATIVE_AIRPORT_CHECK_IN_LATE',
  },
  meetStaff: {
    by: 'NATIVE_AIRPORT_COUNTER_BY',
    now: 'NATIVE_AIRPORT_COUNTER_NOW',
    late: 'NATIVE_AIRPORT_COUNTER_LATE',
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
} as const;

const HOUR_MS = 3_600_000;

const getHoursBeforeDeparture = (leg: BookedLegUIModel, task: AirportTask): number => {
  if (task === 'joinStandby') return 1;
  return task === 'arrive' && !leg.isInternationalFlight() ? 2 : 3;
};

/**
 * Returns where the travelers of a leg have to be, and by when, such as "Be at the counter by 3:40
 * pm." The time follows the planned departure, because a delay can become shorter. Once boarding
 * has begun, the counter can no longer help.
 */
export function getAirportAdvice(leg: BookedLegUIModel, task: AirportTask, market: Market): string {
  const hours = getHoursBeforeDeparture(leg, task);
  const flight = leg.firstFlight;
  const departure = flight?.departureDateTime;
  const timeLeft = getDepartureMoment(leg)?.diff(getNow()) ?? 0;
  if (departure && timeLeft > hours * HOUR_MS) {
    const deadline = departure.subtract(hours, 'hour');
    const time = handleFormat({ date: deadline, ...market });
    const day = formatDay(deadline, market.language);
    const leavesToday = departure.isSame(departure.subtract(timeLeft), 'day');
    return TranslateManager.get(texts[task].by, {
      time: leavesToday ? time : TranslateManager.get('NATIVE_AIRPORT_TIME_AND_DAY', { time, day }),
    });
  }
  const isLate = flight !== undefined && hasBoardingBegun(flight);
  return TranslateManager.get(texts[task][isLate ? 'late' : 'now']);
}
