import { StyleSheet, View } from 'react-native';

import Icon from '#/components/controls/icon/Icon';
import { Text, useTranslations } from '#/components/text';
import type { TranslationKey } from '#/config/texts/translationKeys';
import type { PremiumCabin } from '#/models/trips/getPremiumCabin';

const SEAT_BENEFITS = {
  ALTIVA: { text: 'TRANSACT_SEATMAP_SECTION_FEATURE_ALTIVA_1', icon: 'CHECK_FAT' },
  ALTIVA_LIGHT: { text: 'NATIVE_EMPTY_MIDDLE_ROW_TOURIST_CABIN', icon: 'ALTIVA_LIGHT_MIDDLE_ROW' },
  ALTIVA_ONE: {
    text: 'NATIVE_SEATMAP_SECTION_DESCRIPTION_FEATURE_ALTIVA_ONE_1',
    icon: 'SEAT_BED',
  },
} as const;

const COMMON_BENEFITS: readonly TranslationKey[] = [
  'TRANSACT_SEATMAP_SECTION_FEATURE_ALTIVA_2',
  'TRANSACT_SEATMAP_SECTION_FEATURE_ALTIVA_3',
  'TRANSACT_SEATMAP_SECTION_FEATURE_ALTIVA_4',
];

export const SelectedCabinBenefits = ({ cabin }: { cabin: PremiumCabin }) => {
  const t = useTranslations();
  const rows = [
    SEAT_BENEFITS[cabin],
    ...COMMON_BENEFITS.map((text) => ({ text, icon: 'CHECK_FAT' }) as const),
  ];
  return (
    <View role="list" style={styles.list}>
      {rows.map(({ text, icon }) => {
        const isMark = icon === 'CHECK_FAT';
        return (
          <View key={text} role="listitem" style={styles.row}>
            <View style={styles.icon}>
              <Icon
                name={icon}
                size={isMark ? 12 : 22}
                lineHeight={22}
                color={isMark ? 'QV_LIGHT_BLUE' : 'QV_PURPLE'}
              />
            </View>
            <Text style={styles.text}>{t(text)}</Text>
          </View>
        );
      })}
    </View>
  );
};

const styles = StyleSheet.create({
  list: { gap: 8 },
  row: { flexDirection: 'row', gap: 12 },
  icon: { alignItems: 'center', width: 28 },
  text: { flex: 1 },
});
