import { AppState } from 'react-native';

import { onMinute } from '#/platform/clock';
import { whenDrawn } from '#/platform/idle';
import { onConnectionChange } from '#/platform/network';

/**
 * Reads at once, whenever somebody comes back to the app or the connection does, and every minute while they stay,
 * until the answered function is called. The news itself knows how long it stays fresh.
 */
export const keepReading = (read: () => void): (() => void) => {
  let isOver = false;
  const readInView = () => {
    if (!isOver && AppState.currentState !== 'background') read();
  };
  // First they see what is known.
  void whenDrawn().then(readInView);
  const stopWatching = onMinute(readInView);
  const stopListening = onConnectionChange((isOnline) => isOnline && readInView());
  return () => {
    isOver = true;
    stopWatching();
    stopListening();
  };
};
