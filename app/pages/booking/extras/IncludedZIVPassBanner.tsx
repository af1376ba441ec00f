import { Image, StyleSheet, View } from 'react-native';

import { ExtraNote } from '#/components/extras/ExtraNote';
import Card from '#/components/layout/card/Card';
import { Text, useTranslations } from '#/components/text';
import { colors } from '#/config/theme';
import { images } from '#/config/theme/images';
import { zivAncillaryType } from '#/models/cart/ancillaryTypes';

import { IncludedLabel } from './IncludedLabel';

export const IncludedZIVPassBanner = ({ isRoundTrip = false }: { isRoundTrip?: boolean }) => {
  const t = useTranslations();
  const title = isRoundTrip ? 'TITLE_ROUND_TRIP' : 'TITLE';
  const body = isRoundTrip ? 'BODY_ROUND_TRIP' : 'BODY';
  return (
    <Card padding={16} style={styles.card}>
      <View style={styles.header}>
        <Image accessible={false} source={images.ZIV_BUTTON} style={styles.image} />
        <View style={styles.texts}>
          <IncludedLabel>{t('NATIVE_BOOKING_ZIV_INCLUDED_PASS_ANCILLARY_INCLUDED')}</IncludedLabel>
          <Text variant="title" level={2}>
            {t(`NATIVE_BOOKING_ZIV_INCLUDED_PASS_ANCILLARY_${title}`)}
          </Text>
        </View>
      </View>
      <Text tone="secondary">{t(`NATIVE_BOOKING_ZIV_INCLUDED_PASS_ANCILLARY_${body}`)}</Text>
      <ExtraNote type={zivAncillaryType} />
    </Card>
  );
};

const styles = StyleSheet.create({
  card: { gap: 8, borderWidth: 1, borderColor: colors.QV_GREEN },
  header: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  image: { width: 48, height: 48 },
  texts: { flex: 1 },
});
