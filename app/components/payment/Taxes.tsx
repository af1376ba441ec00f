import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { AmountRow } from '#/components/layout/AmountRow';
import { Text, useTranslations } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';
import type { CurrencyValue } from '#/models/base/CurrencyValueUIModel';
import { getStorefront } from '#/store/sessionSelectors';

import { TAX_NAMES } from './taxNames';

interface RowProps {
  name: string;
  /** Missing or NaN if the airline doesn't send it. */
  amount?: number;
  isSingleTax?: boolean;
}

const Row = ({ name, amount, isSingleTax = false }: RowProps) => {
  const variant = isSingleTax ? 'caption' : 'body';
  return (
    <AmountRow
      name={
        <Text variant={variant} tone="secondary">
          {name}
        </Text>
      }
      amount={
        Number.isFinite(amount) && (
          <Text variant={variant} tone="secondary">
            {MessageFormat.formatCurrency(amount, { alwaysShowsCents: true })}
          </Text>
        )
      }
      style={[styles.row, isSingleTax && styles.part]}
    />
  );
};

export const Taxes = ({ amount }: { amount: CurrencyValue }) => {
  const t = useTranslations();
  const isMexico = useSelector(getStorefront) === 'mx';
  const { totalTax, taxDetails = {} } = amount;
  const taxes = Object.entries(isMexico ? taxDetails : {}).filter(([, tax]) => tax > 0);
  return (
    <View>
      <Row name={t('NATIVE_CHECKOUT_TAXES_INCLUDED')} amount={totalTax} />
      {taxes.map(([code, tax]) => {
        const name = TAX_NAMES[code];
        return <Row key={code} isSingleTax name={name ? t(name) : code} amount={tax} />;
      })}
    </View>
  );
};

const styles = StyleSheet.create({
  row: { paddingVertical: 2 },
  part: { paddingLeft: 16 },
});
