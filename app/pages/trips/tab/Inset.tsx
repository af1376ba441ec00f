import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

export const Inset = ({ children }: { children: ReactNode }) => (
  <View style={styles.inset}>{children}</View>
);

const styles = StyleSheet.create({ inset: { gap: 16, padding: 16, paddingTop: 12 } });
