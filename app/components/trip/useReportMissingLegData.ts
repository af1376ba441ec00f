import { useEffect } from 'react';

import { recordNonFatalError } from '#/config/recordNonFatalError';
import { type TripLeg, toLegKey } from '#/store/trips/legTimes';

interface DisplayedLeg extends TripLeg {
  /** That of the flight which is under way or next; nothing where nobody could tell it. */
  activeSegment?: number;
}

/** Tells the crash reports of a leg that is drawn without its flight or its times: each part by a label of its own. */
export const useReportMissingLegData = (
  { pnr, leg, activeSegment }: DisplayedLeg,
  labels: string | readonly string[],
): void => {
  const { legCode } = leg;
  const key = toLegKey(pnr.pnrCode, legCode);
  const hasTimes = activeSegment !== undefined;
  const place = activeSegment ?? 0;
  const hasFlight = leg.segments[place] !== undefined;
  useEffect(() => {
    if (!hasTimes) recordNonFatalError('Leg time status model missing', key);
  }, [key, hasTimes]);
  useEffect(() => {
    if (hasFlight) return;
    // Whose trip it is doesn't matter here.
    [labels].flat().forEach((label) => recordNonFatalError(label, `${legCode} ${place}`));
  }, [labels, legCode, place, hasFlight]);
};
