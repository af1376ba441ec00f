import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/controls/icon';
import { Touchable } from '#/components/controls/touchable';
import { Text, useTexts } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';
import { colors } from '#/config/theme';

interface Props {
  total: number;
  currencyCode?: string | null;
  /** Opens the cart. */
  onPress: () => unknown;
}

/** What a new booking costs so far, at the foot of its steps. */
export const BookingCartIndicator = ({ total, currencyCode, onPress }: Props) => {
  const t = useTexts();
  return (
    <Touchable onPress={onPress} style={styles.bar}>
      <View style={styles.name}>
        <Icon name="SHOPPING_CART" color="QV_BRAND_BLUE" size={18} lineHeight={22} />
        <Text tone="quiet">{t('NATIVE_BOOKING_CART_INDICATOR_TITLE')}</Text>
      </View>
      <Text variant="figure">
        {MessageFormat.formatCurrency(total, true)} <Text variant="caption">{currencyCode}</Text>
      </Text>
    </Touchable>
  );
};

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 44,
    marginVertical: -6,
    backgroundColor: colors.WHITE,
  },
  name: { flexDirection: 'row', alignItems: 'center', gap: 8 },
});
