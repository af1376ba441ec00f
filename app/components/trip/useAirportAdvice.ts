import { type AirportTask, getAirportAdvice } from '#/models/trips/airportAdvice';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import { useMinute } from '#/platform/clock/useMinute';
import { useConfig } from '#/store/storeHooks';

export const useAirportAdvice = (leg: BookedLegUIModel, task: AirportTask): string => {
  const market = useConfig();
  useMinute();
  return getAirportAdvice(leg, task, market);
};
