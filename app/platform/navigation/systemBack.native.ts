import { BackHandler } from 'react-native';

import { Navigation } from './Navigation';

/** Lets Android's back button go one step back. Answers what ends that. */
export const subscribeToSystemBack = (): (() => void) => {
  const subscription = BackHandler.addEventListener('hardwareBackPress', () => Navigation.goBack());
  return () => subscription.remove();
};
