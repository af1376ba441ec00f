import { BackHandler } from 'react-native';

import { Navigation } from './Navigation';

export const subscribeToSystemBack = (): (() => void) => {
  const subscription = BackHandler.addEventListener('hardwareBackPress', () => Navigation.goBack());
  return () => subscription.remove();
};
