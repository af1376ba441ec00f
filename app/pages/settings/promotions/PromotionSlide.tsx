import { Image, StyleSheet, View } from 'react-native';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import { Text, useTranslations } from '#/components/text';
import { metrics } from '#/config/theme';

import type { SliderPromotion } from '#/components/content/formatPromotions';
import { SlidePrice } from '#/components/content/SlidePrice';
import { getContentImageSource } from '#/services/content/imageUrls';

interface Props {
  promotion: SliderPromotion;
  onPress: () => unknown;
}

export const PromotionSlide = ({ promotion, onPress }: Props) => {
  const t = useTranslations();
  const { title, subtitle, sliderImage, secondaryImage, price, currency, buttonText } = promotion;
  return (
    <View style={styles.slide}>
      {sliderImage && (
        <Image
          accessible={false}
          source={getContentImageSource(sliderImage)}
          style={styles.image}
        />
      )}
      {secondaryImage && (
        <Image
          accessible={false}
          source={getContentImageSource(secondaryImage)}
          resizeMode="contain"
          style={styles.mark}
        />
      )}
      <Text variant="heading" size={30} tone="inverse" level={2}>
        {title}
      </Text>
      {subtitle !== '' && (
        <Text variant="lead" tone="inverse">
          {subtitle}
        </Text>
      )}
      <View style={styles.end}>
        {price !== null && currency !== '' && (
          <SlidePrice {...{ price, currency }} from={t('NATIVE_UPGRADE_FROM')} size="promotion" />
        )}
        {buttonText !== '' && (
          <ButtonGeneral accessibilityLabel={`${buttonText}: ${title}`} wrapText onPress={onPress}>
            {buttonText}
          </ButtonGeneral>
        )}
      </View>
    </View>
  );
};

const { width } = metrics;

/**
 * Only this part of the image shows a motif. Below it, the image is plain, so that white text is
 * readable.
 */
export const VISIBLE_IMAGE_HEIGHT = width * 0.47;

const styles = StyleSheet.create({
  slide: { flex: 1, paddingTop: VISIBLE_IMAGE_HEIGHT, paddingHorizontal: 16 },
  image: { position: 'absolute', top: width * -0.53, left: 0, width, height: width * 1.6 },
  mark: { position: 'absolute', top: 16, right: 16, width: 60, height: 60 },
  end: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: 20,
    rowGap: 8,
    marginTop: 8,
  },
});
