import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/controls/icon';
import { Touchable } from '#/components/controls/touchable';
import { Text, useTexts } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';

interface Props {
  total: number;
  currencyCode?: string | null;
  /** The total is what holding the fare costs. */
  isHeld?: boolean;
  /** Opens the cart. */
  onPress?: () => unknown;
}

/** What a new booking costs so far, beside the button that leads on from its steps. */
export const BookingCartIndicator = ({ total, currencyCode, isHeld, onPress }: Props) => {
  const t = useTexts();
  return (
    <Touchable disabled={!onPress} onPress={onPress} style={styles.total}>
      <View style={styles.name}>
        <Icon name="SHOPPING_CART" color="GREY" size={14} lineHeight={17} />
        <Text variant="caption" tone="quiet">
          {t(
            isHeld
              ? 'NATIVE_BKN_FLOCK_CART_AMOUNT_PER_LOCK'
              : 'NATIVE_BOOKING_CART_INDICATOR_TITLE',
          )}
        </Text>
      </View>
      <Text variant="figure">
        {MessageFormat.formatCurrency(total, true)} <Text variant="caption">{currencyCode}</Text>
      </Text>
    </Touchable>
  );
};

const styles = StyleSheet.create({
  total: { minHeight: 44, justifyContent: 'center' },
  name: { flexDirection: 'row', alignItems: 'center', gap: 4 },
});
