import {
  getBrightnessAsync,
  restoreSystemBrightnessAsync,
  setBrightnessAsync,
} from 'expo-brightness';
import { AppState, Platform } from 'react-native';

const quietly = (work: Promise<unknown>): void => void work.catch(() => undefined);

/**
 * Answers the way back to how bright it is now. Android lights only the app and finds that way itself, and some of its
 * devices cannot tell how bright they are.
 */
const noteBrightness = async (): Promise<() => Promise<void>> => {
  if (Platform.OS === 'android') return restoreSystemBrightnessAsync;
  const former = await getBrightnessAsync();
  return () => setBrightnessAsync(former);
};

export const lightScreen = (): (() => void) => {
  const noted = noteBrightness();
  const light = () => quietly(noted.then(() => setBrightnessAsync(1)));
  const dim = () => quietly(noted.then((restore) => restore()));
  light();
  const subscription = AppState.addEventListener('change', (state) =>
    state === 'active' ? light() : dim(),
  );
  return () => {
    subscription.remove();
    dim();
  };
};
