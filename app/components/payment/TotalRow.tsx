import { StyleSheet, View } from 'react-native';

import { Text, useTexts } from '#/components/text';

import { formatPurchaseTotal } from './PurchaseLines';

export interface TotalRowProps {
  total: number;
  points?: number;
  currencyCode?: string;
}

/** The sum under a purchase, as the airline charges it. */
export const TotalRow = ({ total, points = 0, currencyCode }: TotalRowProps) => {
  const t = useTexts();
  return (
    <View style={styles.row}>
      <Text variant="title">{t('NATIVE_CHECKOUT_TOTAL_COST')}</Text>
      <Text variant="time">{formatPurchaseTotal(total, points, currencyCode)}</Text>
    </View>
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    justifyContent: 'space-between',
    gap: 8,
    paddingVertical: 12,
  },
});
