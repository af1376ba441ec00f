import { useEffect } from 'react';

import { recordNonFatalError } from '#/config/recordNonFatalError';
import { type TripLeg, toLegKey } from '#/store/trips/legTimes';

interface Drawn extends TripLeg {
  /** That of the flight which is under way or next; nothing where nobody could tell it. */
  activeSegment?: number;
}

/** Tells the crash reports of a leg that is drawn without its flight or its times. */
export const useGapReport = (label: string, { pnr, leg, activeSegment }: Drawn): void => {
  const key = toLegKey(pnr.pnrCode, leg.legCode);
  const hasTimes = activeSegment !== undefined;
  const hasFlight = leg.segments[activeSegment ?? 0] !== undefined;
  useEffect(() => {
    if (!hasTimes) recordNonFatalError('Leg time status model missing', key);
    if (!hasFlight) recordNonFatalError(label, key);
  }, [label, key, hasTimes, hasFlight]);
};
