import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

interface Props {
  isCovered: boolean;
  children: ReactNode;
}

/** What lies behind something that is open. Screen readers pass it over until that closes. */
export const Covered = ({ isCovered, children }: Props) => (
  <View
    style={styles.fill}
    accessibilityElementsHidden={isCovered}
    importantForAccessibility={isCovered ? 'no-hide-descendants' : 'auto'}
  >
    {children}
  </View>
);

const styles = StyleSheet.create({ fill: { flex: 1 } });
