import type { LegTimeStatus } from '#/models/trips/legTimeStatus';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';

import { getHomeLegs, getLegTimes, type TimedLeg } from './legTimes';
import {
  getAllActivePNRFromTripCollection,
  getAllPreviousPNRFromTripCollection,
} from './tripSelectors';
import { useTimeAwareSelector } from './useTimeAwareSelector';

// What the clock changes, for screens. Each draws its component only when the answer changes.

/** How one leg stands now. */
export const useLegTimes = (pnrCode: string, legCode: string): LegTimeStatus | undefined =>
  useTimeAwareSelector((state) => getLegTimes(state, pnrCode, legCode));

/** The legs that Home shows now, the earliest departure first. */
export const useHomeLegs = (): TimedLeg[] => useTimeAwareSelector(getHomeLegs);

/** The trips that are not over: first who is on the way, then by the next departure. */
export const useActiveTrips = (): PNRUIModel[] =>
  useTimeAwareSelector(getAllActivePNRFromTripCollection);

/** The trips that are over, the latest first. */
export const usePreviousTrips = (): PNRUIModel[] =>
  useTimeAwareSelector(getAllPreviousPNRFromTripCollection);
