import { AppState } from 'react-native';
import { useDispatch } from 'react-redux';

import { useWhileSeen } from '#/platform/navigation';
import type { AppDispatch } from '#/store/asyncActions';
import type { TimedLeg, TripLeg } from '#/store/trips/legTimes';
import { refreshLiveStatus } from '#/store/trips/refreshLiveStatus';

type ShownLeg = TripLeg & Partial<TimedLeg>;

/**
 * Reads how the flights of a leg stand whenever somebody comes to look at its card, and when the next flight of
 * the leg is at hand. Answers what reads it on request.
 */
export const useFreshStatus = ({ pnr, leg, times }: ShownLeg, isCurrent = true) => {
  const dispatch = useDispatch<AppDispatch>();
  const { pnrCode } = pnr;
  const { legCode } = leg;
  const activeSegment = times?.activeSegment;

  useWhileSeen(() => {
    if (!isCurrent) return undefined;
    const read = () => void dispatch(refreshLiveStatus({ pnrCode, legCode }));
    read();
    const subscription = AppState.addEventListener('change', (status) => {
      if (status === 'active') read();
    });
    return () => subscription.remove();
  }, [isCurrent, pnrCode, legCode, activeSegment]);
  return (): Promise<void> => dispatch(refreshLiveStatus({ pnrCode, legCode, isForced: true }));
};
