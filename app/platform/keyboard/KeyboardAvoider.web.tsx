/*
 * Only fills the available space with its children; it does not react to the keyboard.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

export const KeyboardAvoider = ({ children }: { children: ReactNode }) => (
  <View style={styles.fill}>{children}</View>
);

const styles = StyleSheet.create({ fill: { flex: 1 } });
