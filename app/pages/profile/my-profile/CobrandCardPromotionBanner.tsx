import { Image, StyleSheet, View } from 'react-native';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import Card from '#/components/layout/card/Card';
import { Text, useTranslations } from '#/components/text';
import { colors, metrics } from '#/config/theme';
import { openUrl } from '#/platform/open-url';
import type { CobrandOffer } from '#/reducers/profileBenefits';
import { addBaseUrlToRoute, getContentImageSource } from '#/services/content/imageUrls';

export const CobrandCardPromotionBanner = ({ offer }: { offer: CobrandOffer }) => {
  const t = useTranslations();
  const picture = getContentImageSource(addBaseUrlToRoute(offer.imageUrl));
  return (
    <View style={styles.banner}>
      <Text level={2} variant="title" numberOfLines={1}>
        {t('NATIVE_PROFILE_COBRAND_ADQUISITION_BANNER_TITLE')}
      </Text>
      <Card padding={16} style={styles.card}>
        <Image accessible={false} source={picture} resizeMode="contain" style={styles.image} />
        <View style={styles.line} />
        <Text variant="strong" center>
          {offer.title}
        </Text>
        <Text tone="secondary" center>
          {offer.content}
        </Text>
        <ButtonGeneral
          type="outline"
          color="QV_LIGHT_BLUE"
          borderColor="QV_BRAND_BLUE"
          onPress={() => openUrl(offer.ctaUrl)}
        >
          {offer.ctaLabel}
        </ButtonGeneral>
      </Card>
    </View>
  );
};

const { scale } = metrics;

const styles = StyleSheet.create({
  banner: { gap: 12, marginHorizontal: metrics.padding },
  card: { gap: 12 },
  image: { alignSelf: 'center', width: scale(233), height: scale(147) },
  line: { height: StyleSheet.hairlineWidth, backgroundColor: colors.GREY_LIGHT },
});
