import { StyleSheet, View } from 'react-native';

import { AmountRow } from '#/components/layout/AmountRow';
import { Former, Text, useTexts } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';

interface Props {
  total: number;
  /** What it would cost in parts. */
  former?: number;
  currencyCode?: string | null;
}

/** What is chosen in one card costs so much. */
export const CardTotal = ({ total, former, currencyCode }: Props) => {
  const t = useTexts();
  return (
    <AmountRow
      style={styles.total}
      name={<Text tone="quiet">{t('NATIVE_BOOKING_ANCILLARY_EXTRA_BAGGAGE_LABEL_TOTAL')}</Text>}
      amount={
        <View style={styles.amount}>
          {former !== undefined && <Former>{MessageFormat.formatCurrency(former)}</Former>}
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
