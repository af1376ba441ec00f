import { Image, StyleSheet, View } from 'react-native';

import { Carousel } from '#/components/layout/pager';
import { Text } from '#/components/text';
import { colors, metrics } from '#/config/theme';
import { images } from '#/config/theme/images';
import type { KeyEnding } from '#/config/texts/translationKeys';
import TranslateManager from '#/config/TranslateManager';

const BENEFITS = [
  { id: 1, picture: 'SEAT_QV_PLUS' },
  { id: 2, picture: 'WELCOME_BAGGAGE' },
  { id: 3, picture: 'SEAT_FIRST_CLASS' },
] as const;

const getText = (key: KeyEnding<'NATIVE_PROFILE_APP_SIGNUP_FORM_'>): string =>
  TranslateManager.get(`NATIVE_PROFILE_APP_SIGNUP_FORM_${key}`);

const BenefitCard = ({ id, picture }: (typeof BENEFITS)[number]) => (
  <View style={styles.card}>
    <Image accessible={false} source={images[picture]} style={styles.image} />
    <View style={styles.text}>
      <Text variant="strong" tone="inverse">
        {getText(`LINK_CONFIRMATION_BENEFITS_${id}_TITLE`)}
      </Text>
      <Text tone="inverse">{getText(`LINK_CONFIRMATION_BENEFITS_${id}_DESCRIPTION`)}</Text>
    </View>
  </View>
);

export const BenefitsSlider = () => (
  <View style={styles.slider}>
    <Text level={2} variant="strong" tone="inverse" center>
      {getText('TITLE_CONFIRMATION_PAGE_BENEFITS')}
    </Text>
    <Carousel name={getText('TITLE_CONFIRMATION_PAGE_BENEFITS')} isOnDark>
      {BENEFITS.map((benefit) => (
        <BenefitCard key={benefit.id} {...benefit} />
      ))}
    </Carousel>
  </View>
);

const styles = StyleSheet.create({
  slider: { alignSelf: 'stretch', gap: 16 },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    padding: 20,
    borderWidth: 1,
    borderRadius: metrics.borderRadius,
    borderColor: colors.WHITE_30_ALPHA,
    backgroundColor: colors.QV_BRAND_BLUE_ALPHA_30,
  },
  image: { width: 48, height: 48 },
  text: { flex: 1, gap: 4 },
});
