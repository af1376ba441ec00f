import { Image, StyleSheet, View } from 'react-native';

import Icon from '#/components/controls/icon/Icon';
import { Text, useTranslations } from '#/components/text';
import { colors } from '#/config/theme';
import { images } from '#/config/theme/images';
import { getBrandedFareRibbonData, getFareStyle } from '#/models/booking/brandedFareStyles';

import type { FareRibbon } from './fareOffer';

interface FareTagProps {
  fareType: string;
  isRecommended: boolean;
  isOnSale: boolean;
  ribbon?: FareRibbon;
}

const RecommendedTag = ({ fareType }: { fareType: string }) => {
  const t = useTranslations();
  if (fareType === 'COACH_EC') {
    return (
      <View style={[styles.tag, styles.limited]}>
        <Image source={images.ALERT_YELLOW} style={styles.image} />
        <Text variant="caption">{t('NATIVE_BKN_BRANDED_FARE_CARD_TAG_BASIC_MORE_LIMITED')}</Text>
      </View>
    );
  }
  const isAltivaOne = fareType.startsWith('FIRST_P');
  return (
    <View style={[styles.tag, { backgroundColor: getFareStyle(fareType).accent }]}>
      {isAltivaOne && <Image source={images.ALTIVA_DIAMOND_WITH_COLOR} style={styles.image} />}
      <Text variant="caption" tone="inverse">
        {t(isAltivaOne ? 'NATIVE_FARE_TITLE_PREMIUM' : 'NATIVE_BRANDED_FARE_CARD_TAG_RECOMMENDED')}
      </Text>
    </View>
  );
};

export const FareTag = ({ fareType, isRecommended, isOnSale, ribbon }: FareTagProps) => {
  const t = useTranslations();
  if (isRecommended) return <RecommendedTag fareType={fareType} />;
  if (!isOnSale) return null;
  const { icon, color } = getBrandedFareRibbonData(ribbon?.icon);
  return (
    <View style={[styles.tag, { backgroundColor: color }]}>
      <Text variant="caption" tone="inverse">
        {ribbon?.label || t('NATIVE_BRANDED_FARE_CARD_TAG_DISCOUNT')}
      </Text>
      <Icon name={icon} color="WHITE" size={11} lineHeight={13} />
    </View>
  );
};

const styles = StyleSheet.create({
  tag: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 10,
    paddingVertical: 2,
    borderRadius: 12,
  },
  limited: { backgroundColor: colors.GREY_ALPHA_10 },
  image: { width: 15, height: 15 },
});
