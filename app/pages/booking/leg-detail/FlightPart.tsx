import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/text';
import { type ColorKey, colors, growWithType } from '#/config/theme';

interface Props {
  ground: ColorKey;
  /** Its number, most often. */
  title: string;
  /** How long it takes. */
  duration?: string;
  /** The aircraft and who flies it; what is not known is left out. */
  about: readonly (string | false | undefined)[];
  /** Stands beside the way, and below it in large letters. */
  aside?: ReactNode;
  children: ReactNode;
}

/** One flight of a leg, or the way over the bridge. */
export const FlightPart = ({ ground, title, duration, about, aside, children }: Props) => (
  <View>
    <View style={[styles.head, { backgroundColor: colors[ground] }]}>
      <View style={styles.line}>
        <Text variant="strong">{title}</Text>
        {duration ? <Text>{duration}</Text> : null}
      </View>
      <Text variant="caption">{about.filter(Boolean).join(' · ')}</Text>
    </View>
    <View style={styles.body}>
      <View style={styles.way}>{children}</View>
      {aside && <View style={styles.aside}>{aside}</View>}
    </View>
  </View>
);

const styles = StyleSheet.create({
  head: { gap: 2, paddingVertical: 12, paddingHorizontal: 16 },
  line: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
  body: { flexDirection: 'row', flexWrap: 'wrap', gap: 16, padding: 16 },
  way: { flexGrow: 1, flexShrink: 1, flexBasis: growWithType(116) },
  aside: { flexGrow: 1, flexShrink: 1, flexBasis: growWithType(148), gap: 16 },
});
