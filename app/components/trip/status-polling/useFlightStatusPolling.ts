import { useDispatch } from 'react-redux';

import { useVisibleEffect } from '#/platform/navigation';
import type { AppDispatch } from '#/store/asyncActions';
import type { TimedLeg, TripLeg } from '#/store/trips/legTimes';
import { refreshLiveStatus } from '#/store/trips/refreshLiveStatus';

import { startPolling } from './startPolling';

type ShownLeg = TripLeg & Partial<TimedLeg>;

/**
 * Reads how the flights of a leg stand while somebody looks at its card, and when the next flight of the leg is
 * at hand. Answers what reads it on request.
 */
export const useFlightStatusPolling = ({ pnr, leg, times }: ShownLeg, isCurrent = true) => {
  const dispatch = useDispatch<AppDispatch>();
  const { pnrCode } = pnr;
  const { legCode } = leg;
  const activeSegment = times?.activeSegment;

  useVisibleEffect(() => {
    if (!isCurrent) return undefined;
    return startPolling(() => void dispatch(refreshLiveStatus({ pnrCode, legCode })));
  }, [isCurrent, pnrCode, legCode, activeSegment]);
  return (): Promise<void> => dispatch(refreshLiveStatus({ pnrCode, legCode, isForced: true }));
};
