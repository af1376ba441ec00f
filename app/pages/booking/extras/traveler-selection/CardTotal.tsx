import { StyleSheet, View } from 'react-native';

import { AmountRow } from '#/components/layout/AmountRow';
import { StrikethroughText, Text, useTranslations } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';

interface Props {
  total: number;
  originalPrice?: number;
  currencyCode?: string | null;
}

export const CardTotal = ({ total, originalPrice, currencyCode }: Props) => {
  const t = useTranslations();
  return (
    <AmountRow
      style={styles.total}
      name={<Text tone="secondary">{t('NATIVE_BOOKING_ANCILLARY_EXTRA_BAGGAGE_LABEL_TOTAL')}</Text>}
      amount={
        <View style={styles.amount}>
          {originalPrice !== undefined && (
            <StrikethroughText>{MessageFormat.formatCurrency(originalPrice)}</StrikethroughText>
          )}
          <Text variant="figure">
            {`${MessageFormat.formatCurrency(total)} `}
            <Text variant="caption">{currencyCode}</Text>
          </Text>
        </View>
      }
    />
  );
};

const styles = StyleSheet.create({
  total: { marginTop: 8 },
  amount: { flexDirection: 'row', alignItems: 'baseline', gap: 4 },
});
