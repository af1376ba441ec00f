import { Image, StyleSheet, View } from 'react-native';

import Icon from '#/components/controls/icon/Icon';
import Touchable from '#/components/controls/touchable/Touchable';
import { Text, useTranslations } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';
import { images } from '#/config/theme/images';

interface Props {
  total: number;
  currencyCode?: string | null;
  isFareLock?: boolean;
  onPress?: () => unknown;
}

export const BookingCartIndicator = ({ total, currencyCode, isFareLock, onPress }: Props) => {
  const t = useTranslations();
  return (
    <Touchable disabled={!onPress} onPress={onPress} style={styles.bar}>
      <View style={styles.name}>
        {onPress && (
          <Icon name="ARROW_LEFT_1" color="QV_BRAND_BLUE" size={12} style={styles.arrowUp} />
        )}
        {isFareLock ? (
          <Image source={images.BOOKING_FARELOCK_SHOPPING} style={styles.fareLockImage} />
        ) : (
          <Icon name="SHOPPING_CART" color="QV_BRAND_BLUE" size={16} lineHeight={20} />
        )}
        <Text>
          {t(
            isFareLock
              ? 'NATIVE_BKN_FLOCK_CART_AMOUNT_PER_LOCK'
              : 'NATIVE_BOOKING_CART_INDICATOR_TITLE',
          )}
        </Text>
      </View>
      <Text variant="figure">
        {MessageFormat.formatCurrency(total, { alwaysShowsCents: true })}{' '}
        <Text variant="caption" tone="secondary">
          {currencyCode}
        </Text>
      </Text>
    </Touchable>
  );
};

const styles = StyleSheet.create({
  bar: {
    minHeight: 50,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignContent: 'center',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: 12,
    paddingHorizontal: 16,
  },
  name: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  arrowUp: { transform: [{ rotate: '90deg' }] },
  fareLockImage: { width: 25, height: 20 },
});
