import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

interface Props {
  isInert: boolean;
  children: ReactNode;
}

export const InertContainer = ({ isInert, children }: Props) => (
  <View
    style={styles.fill}
    accessibilityElementsHidden={isInert}
    importantForAccessibility={isInert ? 'no-hide-descendants' : 'auto'}
  >
    {children}
  </View>
);

const styles = StyleSheet.create({ fill: { flex: 1 } });
