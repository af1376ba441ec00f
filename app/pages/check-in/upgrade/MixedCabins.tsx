import { StyleSheet, View } from 'react-native';

import { Text, useTexts } from '#/components/text';
import { colors } from '#/config/theme';
import type { FrontCabin } from '#/models/trips/frontCabin';
import { parseSegmentCode } from '#/models/trips/segmentCode';

interface Props {
  flights: readonly { segmentCode: string; cabin: FrontCabin }[];
}

/** Which cabin waits on which flight, where they differ. */
export const MixedCabins = ({ flights }: Props) => {
  const t = useTexts();
  return (
    <View role="list" style={styles.list}>
      {flights.map(({ segmentCode, cabin }) => {
        const { departure, arrival } = parseSegmentCode(segmentCode) ?? {};
        return (
          <View key={segmentCode} role="listitem">
            <View style={styles.head}>
              <Text variant="strong">{t(`NATIVE_TOOLTIP_FARE_TITLE_${cabin}`)}</Text>
              <Text variant="caption" tone="quiet">{`${departure} → ${arrival}`}</Text>
            </View>
            <Text variant="caption" color={colors.QV_PURPLE}>
              {t(`NATIVE_TOOLTIP_FARE_SUBTITLE_${cabin}`)}
            </Text>
            <Text>{t(`NATIVE_TOOLTIP_FARE_BODY_TEXT_${cabin}`)}</Text>
            <Text variant="caption" tone="quiet">
              {t(`NATIVE_TOOLTIP_FARE_EMPTY_MIDDLE_ROW_${cabin}`)}
            </Text>
          </View>
        );
      })}
    </View>
  );
};

const styles = StyleSheet.create({
  list: { gap: 12 },
  head: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between', gap: 8 },
});
