import { Image, StyleSheet, View } from 'react-native';

import { ButtonGeneral } from '#/components/controls/button-general';
import { Text, useTexts } from '#/components/text';
import { metrics } from '#/config/theme';
import { MessageFormat } from '#/config/MessageFormat';

import type { SliderPromotion } from '#/components/content/formatPromotions';
import { Gradient } from '#/platform/gradient';
import { contentPicture } from '#/services/content/pictureAddresses';

const Price = ({ price, currency }: { price: number; currency: string }) => {
  const t = useTexts();
  return (
    <Text variant="heading" tone="light" style={styles.price}>
      {`${t('NATIVE_UPGRADE_FROM')} ${MessageFormat.formatPrice(price, currency)}`}
    </Text>
  );
};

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
        <Image
          accessible={false}
          source={contentPicture(sliderImage)}
          style={StyleSheet.absoluteFill}
        />
      )}
      <Gradient colors={SHADE} locations={[0, 0.35, 1]} style={StyleSheet.absoluteFill} />
      {secondaryImage && (
        <Image
          accessible={false}
          source={contentPicture(secondaryImage)}
          resizeMode="contain"
          style={styles.mark}
        />
      )}
      <Text variant="display" tone="light" level={2}>
        {title}
      </Text>
      {subtitle !== '' && (
        <Text variant="lead" tone="light">
          {subtitle}
        </Text>
      )}
      {price !== null && currency !== '' && <Price price={price} currency={currency} />}
      {buttonText !== '' && (
        <ButtonGeneral
          accessibilityLabel={`${buttonText}: ${title}`}
          wrapText
          onPress={onPress}
          style={styles.button}
        >
          {buttonText}
        </ButtonGeneral>
      )}
    </View>
  );
};

/** White letters are to be read on any picture. */
const SHADE = ['rgba(8, 23, 48, 0.1)', 'rgba(8, 23, 48, 0.62)', 'rgba(8, 23, 48, 0.85)'] as const;

const { scale } = metrics;

const styles = StyleSheet.create({
  slide: {
    flex: 1,
    justifyContent: 'flex-end',
    paddingTop: 16,
    paddingBottom: scale(50),
    paddingHorizontal: 16,
  },
  mark: { position: 'absolute', top: 16, right: 16, width: 60, height: 60 },
  price: { marginTop: 4 },
  button: { alignSelf: 'flex-start', marginTop: 8 },
});
