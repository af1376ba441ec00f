import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/text';
import { type ColorKey, colors, scaleWithFont } from '#/config/theme';

interface Props {
  background: ColorKey;
  /** Its number, most often. */
  title: string;
  /** How long it takes. */
  duration?: string;
  /** The aircraft and who flies it; what is not known is left out. */
  details: readonly (string | false | undefined)[];
  /** Stands beside the way, and below it in large letters. */
  sideContent?: ReactNode;
  children: ReactNode;
}

/** One flight of a leg, or the way over the bridge. */
export const SegmentSection = ({
  background,
  title,
  duration,
  details,
  sideContent,
  children,
}: Props) => (
  <View>
    <View style={[styles.head, { backgroundColor: colors[background] }]}>
      <View style={styles.line}>
        <Text variant="strong">{title}</Text>
        {duration ? <Text>{duration}</Text> : null}
      </View>
      <Text variant="caption">{details.filter(Boolean).join(' · ')}</Text>
    </View>
    <View style={styles.body}>
      <View style={styles.way}>{children}</View>
      {sideContent && <View style={styles.aside}>{sideContent}</View>}
    </View>
  </View>
);

const styles = StyleSheet.create({
  head: { gap: 2, paddingVertical: 12, paddingHorizontal: 16 },
  line: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
  body: { flexDirection: 'row', flexWrap: 'wrap', gap: 16, padding: 16 },
  way: { flexGrow: 1, flexShrink: 1, flexBasis: scaleWithFont(116) },
  aside: { flexGrow: 1, flexShrink: 1, flexBasis: scaleWithFont(148), gap: 16 },
});
