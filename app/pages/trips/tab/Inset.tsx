import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/** Keeps what a trip's card tells off its edges. */
export const Inset = ({ children }: { children: ReactNode }) => (
  <View style={styles.inset}>{children}</View>
);

const styles = StyleSheet.create({ inset: { gap: 16, padding: 16, paddingTop: 12 } });
