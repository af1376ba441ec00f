import { AppState } from 'react-native';

import { onMinute } from '#/platform/clock';

/**
 * Reads at once, whenever somebody comes back to the app, and every minute while they stay in it, until the
 * answered function is called. The news itself knows how long it stays fresh.
 */
export const keepReading = (read: () => void): (() => void) => {
  const readInView = () => {
    if (AppState.currentState !== 'background') read();
  };
  readInView();
  const subscription = AppState.addEventListener('change', readInView);
  const stopWatching = onMinute(readInView);
  return () => {
    subscription.remove();
    stopWatching();
  };
};
