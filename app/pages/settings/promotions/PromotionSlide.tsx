import { LinearGradient } from 'expo-linear-gradient';
import { Image, StyleSheet, Text, View } from 'react-native';

import { ButtonGeneral } from '#/components/controls/button-general';
import { colors, fonts, metrics } from '#/config/theme';
import { MessageFormat } from '#/config/MessageFormat';
import TranslateManager from '#/config/TranslateManager';

import type { SliderPromotion } from '#/components/content/promotions/formatPromotions';

const Price = ({ price, currency }: { price: number; currency: string }) => (
  <View style={styles.price}>
    <Text style={styles.code}>{MessageFormat.getCurrencySymbol()}</Text>
    <Text style={styles.amount}>{MessageFormat.formatNumber(price)}</Text>
    <View>
      <Text style={styles.from}>{TranslateManager.get('NATIVE_UPGRADE_FROM')}</Text>
      <Text style={styles.code}>{currency}</Text>
    </View>
  </View>
);

interface Props {
  promotion: SliderPromotion;
  onPress: () => unknown;
}

/** A large promotion over its picture. */
export const PromotionSlide = ({ promotion, onPress }: Props) => {
  const { title, subtitle, sliderImage, secondaryImage, price, currency, buttonText } = promotion;
  return (
    <View style={styles.slide}>
      {sliderImage && (
        <Image accessible={false} source={{ uri: sliderImage }} style={StyleSheet.absoluteFill} />
      )}
      <LinearGradient colors={SHADE} style={StyleSheet.absoluteFill} />
      {secondaryImage && (
        <Image
          accessible={false}
          source={{ uri: secondaryImage }}
          resizeMode="contain"
          style={styles.mark}
        />
      )}
      <Text role="heading" aria-level={2} style={styles.title}>
        {title}
      </Text>
      {subtitle !== '' && <Text style={styles.subtitle}>{subtitle}</Text>}
      {price !== null && currency !== '' && <Price price={price} currency={currency} />}
      {buttonText !== '' && (
        <ButtonGeneral wrapText onPress={onPress} style={styles.button}>
          {buttonText.toUpperCase()}
        </ButtonGeneral>
      )}
    </View>
  );
};

/** White letters are to be read on any picture. */
const SHADE = ['rgba(8, 23, 48, 0.1)', 'rgba(8, 23, 48, 0.85)'] as const;

const { scale } = metrics;

const white = { color: colors.WHITE, fontFamily: fonts.NEUEHAASUNICAPRO_REGULAR };

const styles = StyleSheet.create({
  slide: {
    flex: 1,
    justifyContent: 'flex-end',
    paddingTop: 16,
    paddingBottom: scale(50),
    paddingHorizontal: 16,
  },
  mark: { position: 'absolute', top: 16, right: 16, width: 60, height: 60 },
  title: { ...white, fontFamily: fonts.NEUEHAASUNICAPRO_LIGHT, fontSize: scale(30) },
  subtitle: { ...white, marginTop: 4, fontSize: scale(16) },
  price: { flexDirection: 'row', alignItems: 'center', gap: 4, marginTop: 8 },
  amount: { ...white, fontFamily: fonts.NEUEHAASUNICAPRO_LIGHT, fontSize: scale(32) },
  code: { ...white, fontSize: scale(18) },
  from: { ...white, fontSize: scale(12) },
  button: { alignSelf: 'flex-start', marginTop: 8 },
});
