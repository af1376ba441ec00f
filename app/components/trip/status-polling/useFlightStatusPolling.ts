import { useDispatch } from 'react-redux';

import { useVisibleEffect } from '#/platform/navigation';
import type { AppDispatch } from '#/store/asyncActions';
import type { TimedLeg, TripLeg } from '#/store/trips/legTimes';
import { refreshLiveStatus } from '#/store/trips/refreshLiveStatus';

import { startPolling } from './startPolling';

type ShownLeg = TripLeg & Partial<TimedLeg>;

/**
 * Polls the status of the leg's flights while the screen is visible, and starts again when the next
 * flight becomes the active one. Returns a function that refreshes the status at once.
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
