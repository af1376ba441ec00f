import { useEffect } from 'react';

import { recordNonFatalError } from '#/config/recordNonFatalError';
import { type TripLeg, toLegKey } from '#/store/trips/legTimes';

interface DisplayedLeg extends TripLeg {
  activeSegment?: number;
}

export const useReportMissingLegData = (
  { pnr, leg, activeSegment }: DisplayedLeg,
  labels: string | readonly string[],
): void => {
  const { legCode } = leg;
  const key = toLegKey(pnr.pnrCode, legCode);
  const hasTimes = activeSegment !== undefined;
  const segmentIndex = activeSegment ?? 0;
  const hasFlight = leg.segments[segmentIndex] !== undefined;
  useEffect(() => {
    if (!hasTimes) recordNonFatalError('Leg time status model missing', key);
  }, [key, hasTimes]);
  useEffect(() => {
    if (hasFlight) return;
    [labels].flat().forEach((label) => recordNonFatalError(label, `${legCode} ${segmentIndex}`));
  }, [labels, legCode, segmentIndex, hasFlight]);
};
