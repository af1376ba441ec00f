import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/text';
import { type ColorKey, colors, scaleWithFont } from '#/config/theme';

interface Props {
  background: ColorKey;
  title: string;
  duration?: string;
  details: readonly (string | false | undefined)[];
  sideContent?: ReactNode;
  children: ReactNode;
}

export const SegmentSection = ({
  background,
  title,
  duration,
  details,
  sideContent,
  children,
}: Props) => (
  <View>
    <View style={[styles.header, { backgroundColor: colors[background] }]}>
      <View style={styles.line}>
        <Text variant="strong">{title}</Text>
        {duration ? <Text>{duration}</Text> : null}
      </View>
      <Text variant="caption">{details.filter(Boolean).join(' · ')}</Text>
    </View>
    <View style={styles.body}>
      <View style={styles.times}>{children}</View>
      {sideContent && <View style={styles.side}>{sideContent}</View>}
    </View>
  </View>
);

const styles = StyleSheet.create({
  header: { gap: 2, paddingVertical: 12, paddingHorizontal: 16 },
  line: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
  body: { flexDirection: 'row', flexWrap: 'wrap', gap: 16, padding: 16 },
  times: { flexGrow: 1, flexShrink: 1, flexBasis: scaleWithFont(116) },
  side: { flexGrow: 1, flexShrink: 1, flexBasis: scaleWithFont(148), gap: 16 },
});
