import { StyleSheet, Text, View } from 'react-native';

import { MessageFormat } from '#/config/MessageFormat';
import { colors, fonts, metrics } from '#/config/theme';
import TranslateManager from '#/config/TranslateManager';
import type { CurrencyValue } from '#/models/base/CurrencyValueUIModel';

const Row = ({ name, amount }: { name: string; amount: number }) => (
  <View style={styles.row}>
    <Text style={styles.text}>{name}</Text>
    <Text style={styles.text}>{MessageFormat.formatCurrency(amount, true)}</Text>
  </View>
);

/** The taxes within a total, each by its code where the airline names them. */
export const Taxes = ({ amount }: { amount: CurrencyValue }) => {
  const { totalTax = 0, taxDetails = {} } = amount;
  if (totalTax <= 0) return null;
  return (
    <View>
      <Row name={TranslateManager.get('NATIVE_CHECKOUT_TAXES_INCLUDED')} amount={totalTax} />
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
  text: {
    color: colors.GREY,
    fontFamily: fonts.NEUEHAASUNICAPRO_REGULAR,
    fontSize: metrics.fontXSmall,
    fontVariant: ['tabular-nums'],
  },
});
