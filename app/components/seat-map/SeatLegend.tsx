import { StyleSheet, View } from 'react-native';

import { Text, useTranslations } from '#/components/text';

import { colors } from '#/config/theme';

import type { SeatLook } from './seatLooks';
import { SeatmapCell, SeatRows } from './seatParts';

const section = {
  size: 'xSmall',
  seatWidth: 22,
  seatHeight: 22,
  aisleWidth: 0,
  pitch: 22,
} as const;

/** Tells the seats of the map apart, and why some free ones are not for the traveller. */
export const SeatLegend = ({ barredText }: { barredText?: string }) => {
  const t = useTranslations();
  const entry = (look: SeatLook, text: string) => (
    <View style={styles.entry}>
      <SeatRows section={section} rows={1}>
        <SeatmapCell
          section={section}
          kind={look}
          text={look === 'held' ? '✓' : 'A'}
          color={colors.QV_BRAND_BLUE}
        />
      </SeatRows>
      <Text variant="caption">{text}</Text>
    </View>
  );
  return (
    <View style={styles.legend}>
      {entry('free', t('NATIVE_SEATMAP_LEGEND_FREE'))}
      {entry('held', t('NATIVE_SEATMAP_LEGEND_CHOSEN'))}
      {entry('taken', [t('NATIVE_SEATMAP_LEGEND_TAKEN'), barredText].filter(Boolean).join(' · '))}
    </View>
  );
};

const styles = StyleSheet.create({
  legend: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    columnGap: 14,
    rowGap: 6,
  },
  entry: { flexDirection: 'row', alignItems: 'center', gap: 6 },
});
