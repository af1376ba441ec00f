import { StyleSheet, View } from 'react-native';

import Icon from '#/components/controls/icon/Icon';
import { Text, useTranslations } from '#/components/text';
import { colors, type GlyphName } from '#/config/theme';
import type { PremiumCabin } from '#/models/trips/getPremiumCabin';
import { parseSegmentCode } from '#/models/trips/segmentCode';

interface Props {
  flights: readonly { segmentCode: string; cabin: PremiumCabin }[];
}

const ICONS = {
  ALTIVA: 'UPGRADE_BENEFIT_SEAT',
  ALTIVA_LIGHT: 'ALTIVA_LIGHT_MIDDLE_ROW',
  ALTIVA_ONE: 'SEAT_BED',
} as const satisfies Record<PremiumCabin, GlyphName>;

export const MixedCabins = ({ flights }: Props) => {
  const t = useTranslations();
  return (
    <View role="list" style={styles.list}>
      {flights.map(({ segmentCode, cabin }) => {
        const { departure, arrival } = parseSegmentCode(segmentCode) ?? {};
        return (
          <View key={segmentCode} role="listitem">
            <View style={styles.header}>
              <Text variant="strong" color={colors.QV_PURPLE}>
                {t(`NATIVE_TOOLTIP_FARE_TITLE_${cabin}`)}
              </Text>
              <Text variant="caption" tone="secondary">{`${departure} → ${arrival}`}</Text>
            </View>
            <Text variant="caption" color={colors.QV_PURPLE}>
              {t(`NATIVE_TOOLTIP_FARE_SUBTITLE_${cabin}`)}
            </Text>
            <View style={styles.about}>
              <Icon name={ICONS[cabin]} size={22} lineHeight={24} color="QV_PURPLE" />
              <View style={styles.text}>
                <Text>{t(`NATIVE_TOOLTIP_FARE_BODY_TEXT_${cabin}`)}</Text>
                <Text variant="caption" tone="secondary">
                  {t(`NATIVE_TOOLTIP_FARE_EMPTY_MIDDLE_ROW_${cabin}`)}
                </Text>
              </View>
            </View>
          </View>
        );
      })}
    </View>
  );
};

const styles = StyleSheet.create({
  list: { gap: 12 },
  about: { flexDirection: 'row', gap: 12, marginTop: 4 },
  text: { flex: 1 },
  header: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between', gap: 8 },
});
