import { AppState } from 'react-native';

import { now, onMinute } from '#/platform/clock';
import { waitForPaint } from '#/platform/idle';
import { onConnectionChange } from '#/platform/network';

/**
 * Calls `refresh` now, every minute, and when the user returns to the app or the device is back
 * online. `refresh` must skip data that is still fresh. Its argument is the time since which the
 * app has been visible. Returns a function that stops the polling.
 */
export const startPolling = (refresh: (visibleSince: number) => void): (() => void) => {
  let isStopped = false;
  let visibleSince = now().getTime();
  const refreshIfVisible = () => {
    if (!isStopped && AppState.currentState !== 'background') refresh(visibleSince);
  };
  const appStateSubscription = AppState.addEventListener('change', (status) => {
    if (status !== 'active') return;
    visibleSince = now().getTime();
    refreshIfVisible();
  });
  void waitForPaint().then(refreshIfVisible);
  const unsubscribeFromMinutes = onMinute(refreshIfVisible);
  const unsubscribeFromConnection = onConnectionChange(
    (isOnline) => isOnline && refreshIfVisible(),
  );
  return () => {
    isStopped = true;
    appStateSubscription.remove();
    unsubscribeFromMinutes();
    unsubscribeFromConnection();
  };
};
