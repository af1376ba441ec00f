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

export const SeatLegend = ({ restrictionReason }: { restrictionReason?: string }) => {
  const t = useTranslations();
  const renderEntry = (look: SeatLook, text: string) => (
    <View style={styles.entry}>
      <SeatRows section={section} rows={1}>
        <SeatmapCell
          section={section}
          kind={look}
          text={look === 'selected' ? '✓' : 'A'}
          color={colors.QV_BRAND_BLUE}
        />
      </SeatRows>
      <Text variant="caption">{text}</Text>
    </View>
  );
  return (
    <View style={styles.legend}>
      {renderEntry('available', t('NATIVE_SEATMAP_LEGEND_FREE'))}
      {renderEntry('selected', t('NATIVE_SEATMAP_LEGEND_CHOSEN'))}
      {renderEntry(
        'occupied',
        [t('NATIVE_SEATMAP_LEGEND_TAKEN'), restrictionReason].filter(Boolean).join(' · '),
      )}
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
