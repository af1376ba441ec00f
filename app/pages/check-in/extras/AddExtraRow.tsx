import { StyleSheet, View } from 'react-native';

import ButtonFlat from '#/components/controls/button-flat/ButtonFlat';
import { PriceUnit } from '#/components/extras/PriceUnit';
import { StrikethroughText, Text, useTranslations } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';
import type { AncillaryUIModel } from '#/models/cart/AncillaryUIModel';

interface Props {
  product?: AncillaryUIModel;
  name: string;
  price: number;
  currencyCode?: string;
  oldPrice?: number;
  isStartingPrice?: boolean;
  onAdd: () => void;
}

export const AddExtraRow = ({
  product,
  name,
  price,
  currencyCode = '',
  oldPrice,
  isStartingPrice,
  onAdd,
}: Props) => {
  const t = useTranslations();
  const label = t('NATIVE_ANCILLARIES_ADD');
  return (
    <View style={styles.row}>
      <View style={styles.price}>
        {isStartingPrice && (
          <Text variant="caption" tone="secondary">
            {t('NATIVE_UPGRADE_FROM')}
          </Text>
        )}
        {oldPrice !== undefined && (
          <StrikethroughText>{MessageFormat.formatPrice(oldPrice, currencyCode)}</StrikethroughText>
        )}
        <Text variant="figure">
          {`${MessageFormat.formatCurrency(price)} `}
          <Text variant="caption">{currencyCode}</Text>
        </Text>
        <PriceUnit product={product} />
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
