import { StyleSheet, View } from 'react-native';

import Icon from '#/components/controls/icon/Icon';
import { NameAndDetail, useTranslations } from '#/components/text';

import type { PremiumCabin } from '#/models/trips/getPremiumCabin';

import { getCabinBenefits } from './cabins';

export const PremiumCabinBenefits = ({
  cabin,
  isDomestic,
}: {
  cabin?: PremiumCabin;
  isDomestic?: boolean;
}) => {
  const t = useTranslations();
  return (
    <View role="list" style={styles.list}>
      {getCabinBenefits(cabin, isDomestic).map(({ icon, text, detail }) => (
        <View key={text} role="listitem" style={styles.row}>
          <View style={styles.icon}>
            <Icon name={icon} size={25} lineHeight={25} color="ALTIVA_UPGRADE" />
          </View>
          <NameAndDetail name={t(text)} detail={detail && t(detail)} style={styles.text} />
        </View>
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  list: { gap: 12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  icon: { alignItems: 'center', width: 32 },
  text: { flex: 1 },
});
