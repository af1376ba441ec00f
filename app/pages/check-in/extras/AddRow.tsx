import { StyleSheet, View } from 'react-native';

import { ButtonFlat } from '#/components/controls/button-flat';
import { Former, Text, useTexts } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';

interface Props {
  /** What is added, for those who only hear the button. */
  name: string;
  price: number;
  currencyCode?: string;
  /** Before a discount. */
  oldPrice?: number;
  /** There is more to choose, at other prices. */
  isLowest?: boolean;
  /** Each flight of the trip costs as much. */
  isPerFlight?: boolean;
  onAdd: () => void;
}

/** What an extra costs, and the button that adds it. */
export const AddRow = ({
  name,
  price,
  currencyCode = '',
  oldPrice,
  isLowest,
  isPerFlight,
  onAdd,
}: Props) => {
  const t = useTexts();
  const label = t('NATIVE_ANCILLARIES_ADD');
  return (
    <View style={styles.row}>
      <View style={styles.price}>
        {isLowest && (
          <Text variant="caption" tone="quiet">
            {t('NATIVE_UPGRADE_FROM')}
          </Text>
        )}
        {oldPrice !== undefined && (
          <Former>{MessageFormat.formatPrice(oldPrice, currencyCode)}</Former>
        )}
        <Text variant="figure">
          {`${MessageFormat.formatCurrency(price)} `}
          <Text variant="caption">{currencyCode}</Text>
        </Text>
        <Text variant="caption" tone="quiet">
          {t(
            isPerFlight
              ? 'NATIVE_BOOKING_ANCILLARY_PRICE_PER_FLIGHT'
              : 'NATIVE_ANCILLARIES_PER_PAX',
          )}
        </Text>
      </View>
      <ButtonFlat
        isFullWidth={false}
        icon="PLUS"
        accessibilityLabel={`${label}: ${name}`}
        onPress={onAdd}
      >
        {label}
      </ButtonFlat>
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  price: { flex: 1 },
});
