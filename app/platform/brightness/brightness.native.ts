import {
  getBrightnessAsync,
  restoreSystemBrightnessAsync,
  setBrightnessAsync,
} from 'expo-brightness';
import { AppState, Platform } from 'react-native';

const ignoreErrors = (work: Promise<unknown>): void => void work.catch(() => undefined);

/**
 * Resolves with a function that restores the current brightness. On Android only the app gets
 * brighter, and the system can undo that itself: some Android devices cannot report their
 * brightness.
 */
const saveBrightness = async (): Promise<() => Promise<void>> => {
  if (Platform.OS === 'android') return restoreSystemBrightnessAsync;
  const previous = await getBrightnessAsync();
  return () => setBrightnessAsync(previous);
};

export const maximizeBrightness = (): (() => void) => {
  const savedBrightness = saveBrightness();
  const light = () => ignoreErrors(savedBrightness.then(() => setBrightnessAsync(1)));
  const dim = () => ignoreErrors(savedBrightness.then((restore) => restore()));
  light();
  const subscription = AppState.addEventListener('change', (state) =>
    state === 'active' ? light() : dim(),
  );
  return () => {
    subscription.remove();
    dim();
  };
};
