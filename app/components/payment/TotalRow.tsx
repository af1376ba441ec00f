import { StyleSheet, Text, View } from 'react-native';

import { colors, fonts, metrics } from '#/config/theme';
import TranslateManager from '#/config/TranslateManager';

import { formatPurchaseTotal } from './PurchaseLines';

export interface TotalRowProps {
  total: number;
  points?: number;
  currencyCode?: string;
}

/** The sum under a purchase, as the airline charges it. */
export const TotalRow = ({ total, points = 0, currencyCode }: TotalRowProps) => (
  <View style={styles.row}>
    <Text style={styles.label}>{TranslateManager.get('NATIVE_CHECKOUT_TOTAL_COST')}</Text>
    <Text style={styles.amount}>{formatPurchaseTotal(total, points, currencyCode)}</Text>
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    justifyContent: 'space-between',
    gap: 8,
    paddingVertical: 12,
  },
  label: {
    color: colors.QV_BRAND_BLUE,
    fontFamily: fonts.NEUEHAASUNICAPRO_MEDIUM,
    fontSize: metrics.fontMedium,
  },
  amount: {
    color: colors.QV_BRAND_BLUE,
    fontFamily: fonts.NEUEHAASUNICAPRO_MEDIUM,
    fontSize: metrics.fontLarge,
    fontVariant: ['tabular-nums'],
  },
});
