import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Card } from '#/components/layout/card';
import { softShadow } from '#/components/layout/card/softShadow';
import { Text } from '#/components/text';
import { type ColorKey, colors } from '#/config/theme';

interface Props {
  ground: ColorKey;
  /** Its number, most often. */
  title: string;
  /** How long it takes. */
  duration?: string;
  /** The aircraft and who flies it; what is not known is left out. */
  about: readonly (string | false | undefined)[];
  children: ReactNode;
}

/** One flight of a leg, or the way over the bridge. */
export const FlightPartCard = ({ ground, title, duration, about, children }: Props) => (
  <Card padding={0} style={styles.card}>
    <View style={[styles.head, { backgroundColor: colors[ground] }]}>
      <View style={styles.line}>
        <Text variant="strong">{title}</Text>
        {duration ? <Text>{duration}</Text> : null}
      </View>
      <Text variant="caption">{about.filter(Boolean).join(' · ')}</Text>
    </View>
    <View style={styles.body}>{children}</View>
  </Card>
);

const styles = StyleSheet.create({
  card: { ...softShadow, overflow: 'hidden' },
  head: { gap: 2, paddingVertical: 12, paddingHorizontal: 16 },
  line: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
  body: { gap: 16, padding: 16 },
});
