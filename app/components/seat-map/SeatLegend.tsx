import { StyleSheet, View } from 'react-native';

import { Text, useTexts } from '#/components/text';

import { Place } from './SeatButton';
import { boxOf, textOf } from './seatLooks';
import type { SeatState } from './seatRules';

const SIZE = 22;

interface Sample {
  text: string;
  box: ReturnType<typeof boxOf>;
  type: ReturnType<typeof textOf>;
}

const sampleOf = (look: SeatState['look'], text: string): Sample => {
  const face = { look, color: 'QV_BRAND_BLUE', width: SIZE, height: SIZE } as const;
  return {
    text,
    box: boxOf({ ...face, isPressed: false, isLocked: true, isEntry: false }),
    type: textOf(face),
  };
};

const free = sampleOf('free', 'A');
const held = sampleOf('held', '✓');
const taken = sampleOf('taken', '×');
const barred = sampleOf('barred', 'A');

/** Tells the seats of the map apart. */
export const SeatLegend = ({ barredText }: { barredText?: string }) => {
  const t = useTexts();
  const entry = (sample: Sample, text: string) => (
    <View key={text} style={styles.entry}>
      <Place {...sample} />
      <Text variant="caption">{text}</Text>
    </View>
  );
  return (
    <View style={styles.legend}>
      {entry(free, t('NATIVE_SEATMAP_LEGEND_FREE'))}
      {entry(held, t('NATIVE_SEATMAP_LEGEND_CHOSEN'))}
      {entry(taken, t('NATIVE_SEATMAP_LEGEND_TAKEN'))}
      {barredText && entry(barred, barredText)}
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
