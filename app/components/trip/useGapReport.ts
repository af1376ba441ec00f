import { useEffect } from 'react';

import { recordNonFatalError } from '#/config/recordNonFatalError';
import { type TripLeg, toLegKey } from '#/store/trips/legTimes';

interface Drawn extends TripLeg {
  /** That of the flight which is under way or next; nothing where nobody could tell it. */
  activeSegment?: number;
}

/** Tells the crash reports of a leg that is drawn without its flight or its times. */
export const useGapReport = (label: string, { pnr, leg, activeSegment }: Drawn): void => {
  const { legCode } = leg;
  const key = toLegKey(pnr.pnrCode, legCode);
  const hasTimes = activeSegment !== undefined;
  const place = activeSegment ?? 0;
  const hasFlight = leg.segments[place] !== undefined;
  useEffect(() => {
    if (!hasTimes) recordNonFatalError('Leg time status model missing', key);
  }, [key, hasTimes]);
  useEffect(() => {
    // Whose trip it is doesn't matter here.
    if (!hasFlight) recordNonFatalError(label, `${legCode} ${place}`);
  }, [label, legCode, place, hasFlight]);
};
