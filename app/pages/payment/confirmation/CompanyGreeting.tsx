import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';

import Card from '#/components/layout/card/Card';
import { SectionSeparator } from '#/components/layout/SectionSeparator';
import { Text, useTranslations } from '#/components/text';
import { colors } from '#/config/theme';
import { images } from '#/config/theme/images';
import type { CorporateRecognition } from '#/models/trips/PNRUIModel';
import { addBaseUrlToRoute, getContentImageSource } from '#/services/content/imageUrls';

const getLogo = ({ logo, spid }: CorporateRecognition): string | undefined =>
  logo && spid
    ? addBaseUrlToRoute(`/sites/default/files/${encodeURIComponent(spid)}.png`)
    : undefined;

export const CompanyGreeting = ({ company }: { company: CorporateRecognition }) => {
  const t = useTranslations();
  const [hasLogo, setHasLogo] = useState(true);
  const logo = hasLogo ? getLogo(company) : undefined;
  return (
    <Card padding={16} style={styles.card}>
      <View aria-hidden style={[styles.logos, !logo && styles.alone]}>
        <Image source={images.NORVANE_LOGO_ICON} resizeMode="contain" style={styles.logo} />
        {logo && <SectionSeparator />}
        {logo && (
          <Image
            source={getContentImageSource(logo)}
            resizeMode="contain"
            style={styles.logo}
            onError={() => setHasLogo(false)}
          />
        )}
      </View>
      <Text tone="secondary" center style={styles.text}>
        {company.companyName
          ? t('NATIVE_CORPORATE_RECOGNITION_PERSONALIZED_MESSAGE', { company: company.companyName })
          : t('NATIVE_CORPORATE_RECOGNITION_GENERIC_MESSAGE')}
      </Text>
    </Card>
  );
};

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  logos: { gap: 8 },
  alone: { paddingRight: 16, borderRightWidth: 1, borderRightColor: colors.GREY_LIGHT },
  logo: { width: 72, height: 30 },
  text: { flex: 1 },
});
