import { StyleSheet, View } from 'react-native';

import { Text, useTexts } from '#/components/text';

import { colors } from '#/config/theme';

import type { SeatLook } from './seatLooks';
import { Place, SeatRows } from './seatParts';

const section = { seatWidth: 22, seatHeight: 22, aisleWidth: 0, pitch: 22 };

const SIGNS: Readonly<Record<SeatLook, string>> = { free: 'A', held: '✓', taken: '×', barred: 'A' };

/** Tells the seats of the map apart. */
export const SeatLegend = ({ barredText }: { barredText?: string }) => {
  const t = useTexts();
  const entry = (look: SeatLook, text: string) => (
    <View style={styles.entry}>
      <SeatRows section={section} rows={1}>
        <Place section={section} kind={look} text={SIGNS[look]} color={colors.QV_BRAND_BLUE} />
      </SeatRows>
      <Text variant="caption">{text}</Text>
    </View>
  );
  return (
    <View style={styles.legend}>
      {entry('free', t('NATIVE_SEATMAP_LEGEND_FREE'))}
      {entry('held', t('NATIVE_SEATMAP_LEGEND_CHOSEN'))}
      {entry('taken', t('NATIVE_SEATMAP_LEGEND_TAKEN'))}
      {barredText && entry('barred', barredText)}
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
