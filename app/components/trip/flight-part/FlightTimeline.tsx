import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { type ColorKey, colors } from '#/config/theme';

export const FlightTimeline = ({ color, children }: { color: ColorKey; children: ReactNode }) => (
  <View style={styles.route}>
    <View aria-hidden style={styles.line}>
      <View style={[styles.dot, { backgroundColor: colors[color] }]} />
      <View style={[styles.connector, { backgroundColor: colors[color] }]} />
      <View style={[styles.dot, { backgroundColor: colors[color] }]} />
    </View>
    <View style={styles.column}>{children}</View>
  </View>
);

const styles = StyleSheet.create({
  route: { flexDirection: 'row', gap: 12 },
  line: { alignItems: 'center', marginVertical: 8 },
  dot: { width: 8, height: 8, borderRadius: 4 },
  connector: { flex: 1, width: 2 },
  column: { flex: 1, gap: 16 },
});
