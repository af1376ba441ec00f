import type { ReactNode } from 'react';
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';

import { Card } from '#/components/layout/card';
import { softShadow } from '#/components/layout/card/softShadow';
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
  /** At the end of its head. */
  picture?: ImageSourcePropType;
  /** Stands beside the rest, and below it in large letters. */
  aside?: ReactNode;
  children: ReactNode;
}

/** One flight of a leg, or the way over the bridge. */
export const FlightPartCard = ({
  ground,
  title,
  duration,
  about,
  picture,
  aside,
  children,
}: Props) => (
  <Card padding={0} style={styles.card}>
    <View style={[styles.head, { backgroundColor: colors[ground] }]}>
      <View style={styles.words}>
        <View style={styles.line}>
          <Text variant="strong">{title}</Text>
          {duration ? <Text>{duration}</Text> : null}
        </View>
        <Text variant="caption">{about.filter(Boolean).join(' · ')}</Text>
      </View>
      {picture && <Image accessible={false} source={picture} style={styles.picture} />}
    </View>
    {aside ? (
      <View style={[styles.body, styles.columns]}>
        <View style={styles.column}>{children}</View>
        <View style={styles.column}>{aside}</View>
      </View>
    ) : (
      <View style={styles.body}>{children}</View>
    )}
  </Card>
);

const styles = StyleSheet.create({
  card: { ...softShadow, overflow: 'hidden' },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 12,
    paddingHorizontal: 16,
  },
  words: { flex: 1, gap: 2 },
  picture: { width: 32, height: 32, resizeMode: 'contain' },
  line: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
  body: { gap: 16, padding: 16 },
  columns: { flexDirection: 'row', flexWrap: 'wrap' },
  column: { flexGrow: 1, flexShrink: 1, flexBasis: growWithType(132) },
});
