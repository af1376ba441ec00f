import { useEffect, useState } from 'react';
import { AppState } from 'react-native';

const START_DELAY_MS = 300;

/**
 * True for a short time after the screen has opened. With `followsApp`, also true while the app is
 * in the background.
 */
export const useIsVideoPaused = (followsApp: boolean): boolean => {
  const [isPaused, setIsPaused] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setIsPaused(false), START_DELAY_MS);
    const subscription = followsApp
      ? AppState.addEventListener('change', (state) => setIsPaused(state !== 'active'))
      : undefined;
    return () => {
      clearTimeout(timer);
      subscription?.remove();
    };
  }, [followsApp]);
  return isPaused;
};
