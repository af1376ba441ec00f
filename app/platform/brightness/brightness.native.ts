import {
  getBrightnessAsync,
  restoreSystemBrightnessAsync,
  setBrightnessAsync,
} from 'expo-brightness';
import { AppState, Platform } from 'react-native';

const quietly = (work: Promise<unknown>): void => void work.catch(() => undefined);

/** Android lights only the app and finds its own way back; iOS lights the whole device. */
const restore = (former: number): Promise<void> =>
  Platform.OS === 'android' ? restoreSystemBrightnessAsync() : setBrightnessAsync(former);

export const lightScreen = (): (() => void) => {
  const former = getBrightnessAsync();
  const light = () => quietly(former.then(() => setBrightnessAsync(1)));
  const dim = () => quietly(former.then(restore));
  light();
  const subscription = AppState.addEventListener('change', (state) =>
    state === 'active' ? light() : dim(),
  );
  return () => {
    subscription.remove();
    dim();
  };
};
