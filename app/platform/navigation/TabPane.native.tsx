import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Screen } from 'react-native-screens';

/** The system removes hidden tabs from the view hierarchy. */
export const TabPane = ({ isShown, children }: { isShown: boolean; children: ReactNode }) => (
  <Screen activityState={isShown ? 2 : 0} style={StyleSheet.absoluteFill}>
    {children}
  </Screen>
);

export { ScreenContainer as TabPanes } from 'react-native-screens';
