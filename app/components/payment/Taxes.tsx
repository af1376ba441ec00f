import { View } from 'react-native';

import { AmountRow } from '#/components/layout/AmountRow';
import { Text, useTexts } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';
import type { CurrencyValue } from '#/models/base/CurrencyValueUIModel';

import { TAX_NAMES } from './taxNames';

const Row = ({ name, amount }: { name: string; amount: number }) => (
  <AmountRow
    name={<Text tone="quiet">{name}</Text>}
    amount={<Text tone="quiet">{MessageFormat.formatCurrency(amount, true)}</Text>}
    style={{ paddingVertical: 2 }}
  />
);

/** The taxes within a total, each of them where there are several. */
export const Taxes = ({ amount }: { amount: CurrencyValue }) => {
  const t = useTexts();
  const { totalTax = 0, taxDetails = {} } = amount;
  if (totalTax <= 0) return null;
  const taxes = Object.entries(taxDetails).filter(([, tax]) => tax > 0);
  return (
    <View>
      <Row name={t('NATIVE_CHECKOUT_TAXES_INCLUDED')} amount={totalTax} />
      {taxes.length > 1 &&
        taxes.map(([code, tax]) => {
          const name = TAX_NAMES[code];
          return <Row key={code} name={name ? t(name) : code} amount={tax} />;
        })}
    </View>
  );
};
