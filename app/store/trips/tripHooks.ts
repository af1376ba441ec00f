import type { LegTimeStatus } from '#/models/trips/legTimeStatus';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';

import { getHomeLegs, getLegTimes, type TimedLeg } from './legTimes';
import {
  getAllActivePNRFromTripCollection,
  getAllPreviousPNRFromTripCollection,
} from './tripSelectors';
import { useTimeAwareSelector } from './useTimeAwareSelector';

export const useLegTimes = (pnrCode: string, legCode: string): LegTimeStatus | undefined =>
  useTimeAwareSelector((state) => getLegTimes(state, pnrCode, legCode));

export const useHomeLegs = (): TimedLeg[] => useTimeAwareSelector(getHomeLegs);

export const useActiveTrips = (): PNRUIModel[] =>
  useTimeAwareSelector(getAllActivePNRFromTripCollection);

export const usePreviousTrips = (): PNRUIModel[] =>
  useTimeAwareSelector(getAllPreviousPNRFromTripCollection);
