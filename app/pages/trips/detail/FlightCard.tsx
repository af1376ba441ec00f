import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import Card from '#/components/layout/card/Card';
import { softShadow } from '#/components/layout/card/softShadow';
import { type ColorKey, colors, scaleWithFont } from '#/config/theme';

interface Props {
  background: ColorKey;
  headerContent: readonly [start: ReactNode, end: ReactNode];
  aside: ReactNode;
  children: ReactNode;
}

export const FlightCard = ({ background, headerContent: [start, end], aside, children }: Props) => (
  <Card padding={0} style={styles.card}>
    <View style={[styles.header, { backgroundColor: colors[background] }]}>
      <View>{start}</View>
      <View style={styles.end}>{end}</View>
    </View>
    <View style={styles.body}>
      <View style={styles.column}>{children}</View>
      <View style={styles.column}>{aside}</View>
    </View>
  </Card>
);

const styles = StyleSheet.create({
  card: { ...softShadow, overflow: 'hidden' },
  header: { flexDirection: 'row', gap: 16, paddingVertical: 12, paddingHorizontal: 16 },
  end: { flex: 1, alignItems: 'flex-end', justifyContent: 'center' },
  body: { flexDirection: 'row', flexWrap: 'wrap', gap: 16, padding: 16 },
  column: { flexGrow: 1, flexShrink: 1, flexBasis: scaleWithFont(132) },
});
