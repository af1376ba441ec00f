import { StyleSheet, View } from 'react-native';

import { Text, useTexts } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';
import type { CurrencyValue } from '#/models/base/CurrencyValueUIModel';

const Row = ({ name, amount }: { name: string; amount: number }) => (
  <View style={styles.row}>
    <Text tone="quiet">{name}</Text>
    <Text tone="quiet">{MessageFormat.formatCurrency(amount, true)}</Text>
  </View>
);

/** The taxes within a total, each by its code where the airline names them. */
export const Taxes = ({ amount }: { amount: CurrencyValue }) => {
  const t = useTexts();
  const { totalTax = 0, taxDetails = {} } = amount;
  if (totalTax <= 0) return null;
  return (
    <View>
      <Row name={t('NATIVE_CHECKOUT_TAXES_INCLUDED')} amount={totalTax} />
      {Object.entries(taxDetails)
        .filter(([, tax]) => tax > 0)
        .map(([code, tax]) => (
          <Row key={code} name={code} amount={tax} />
        ))}
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', paddingVertical: 2 },
});
