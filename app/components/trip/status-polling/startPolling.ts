import { AppState } from 'react-native';

import { now, onMinute } from '#/platform/clock';
import { waitForPaint } from '#/platform/idle';
import { onConnectionChange } from '#/platform/network';

/**
 * Reads at once, whenever somebody comes back to the app or the connection does, and every minute while they stay,
 * until the answered function is called. The news itself knows how long it stays fresh, and since when somebody looks.
 */
export const startPolling = (read: (seenSince: number) => void): (() => void) => {
  let isOver = false;
  let seenSince = now().getTime();
  const readInView = () => {
    if (!isOver && AppState.currentState !== 'background') read(seenSince);
  };
  const waking = AppState.addEventListener('change', (status) => {
    if (status !== 'active') return;
    seenSince = now().getTime();
    readInView();
  });
  // First they see what is known.
  void waitForPaint().then(readInView);
  const stopWatching = onMinute(readInView);
  const stopListening = onConnectionChange((isOnline) => isOnline && readInView());
  return () => {
    isOver = true;
    waking.remove();
    stopWatching();
    stopListening();
  };
};
