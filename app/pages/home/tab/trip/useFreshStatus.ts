import { useEffect, useEffectEvent } from 'react';
import { AppState } from 'react-native';
import { useDispatch } from 'react-redux';

import { useIsSeen } from '#/platform/navigation';
import type { AppDispatch } from '#/store/asyncActions';
import type { TimedLeg } from '#/store/trips/legTimes';
import { refreshLiveStatus } from '#/store/trips/refreshLiveStatus';

/**
 * Reads how the flights of a leg stand whenever somebody comes to look at its card, and when the next flight of
 * the leg is at hand. Answers what reads it at once.
 */
export const useFreshStatus = ({ pnr, leg, times }: TimedLeg, isCurrent: boolean) => {
  const dispatch = useDispatch<AppDispatch>();
  const isLookedAt = useIsSeen() && isCurrent;
  const { pnrCode } = pnr;
  const { legCode } = leg;
  const { activeSegment } = times;

  const refresh = (): Promise<void> => dispatch(refreshLiveStatus({ pnrCode, legCode }));
  const refreshNow = useEffectEvent(() => void refresh());
  useEffect(() => {
    if (!isLookedAt) return undefined;
    refreshNow();
    const subscription = AppState.addEventListener('change', (status) => {
      if (status === 'active') refreshNow();
    });
    return () => subscription.remove();
  }, [isLookedAt, pnrCode, legCode, activeSegment]);
  return refresh;
};
