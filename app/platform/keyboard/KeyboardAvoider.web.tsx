import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/** A browser keeps the field in focus above the keyboard by itself. */
export const KeyboardAvoider = ({ children }: { children: ReactNode }) => (
  <View style={styles.room}>{children}</View>
);

const styles = StyleSheet.create({ room: { flex: 1 } });
