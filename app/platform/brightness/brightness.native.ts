import {
  getBrightnessAsync,
  restoreSystemBrightnessAsync,
  setBrightnessAsync,
} from 'expo-brightness';
import { AppState, Platform } from 'react-native';

const ignoreErrors = (work: Promise<unknown>): void => void work.catch(() => undefined);

/**
 * Answers the way back to how bright it is now. Android lights only the app and finds that way itself, and some of its
 * devices cannot tell how bright they are.
 */
const saveBrightness = async (): Promise<() => Promise<void>> => {
  if (Platform.OS === 'android') return restoreSystemBrightnessAsync;
  const former = await getBrightnessAsync();
  return () => setBrightnessAsync(former);
};

export const maximizeBrightness = (): (() => void) => {
  const noted = saveBrightness();
  const light = () => ignoreErrors(noted.then(() => setBrightnessAsync(1)));
  const dim = () => ignoreErrors(noted.then((restore) => restore()));
  light();
  const subscription = AppState.addEventListener('change', (state) =>
    state === 'active' ? light() : dim(),
  );
  return () => {
    subscription.remove();
    dim();
  };
};
