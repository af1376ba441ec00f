import { StyleSheet, Text } from 'react-native';

import { MessageFormat } from '#/config/MessageFormat';
import { colors, fonts, metrics } from '#/config/theme';
import TranslateManager from '#/config/TranslateManager';

interface Props {
  money: number;
  currencyCode?: string;
  points?: number;
  /** There are not enough points. */
  isShort?: boolean;
}

/** A price in money, with the points that are paid beside it. */
export const Price = ({ money, currencyCode, points = 0, isShort = false }: Props) => (
  <Text style={styles.price}>
    {MessageFormat.formatCurrency(money)} <Text style={styles.unit}>{currencyCode}</Text>
    {points > 0 && (
      <Text style={isShort && styles.short}>
        {` + ${MessageFormat.formatCurrency(points, false, false)} `}
        <Text style={styles.unit}>
          {TranslateManager.get('NATIVE_CHECKIN_FOOTER_ALTIVA_POINTS')}
        </Text>
      </Text>
    )}
  </Text>
);

const styles = StyleSheet.create({
  price: {
    flexShrink: 1,
    color: colors.QV_BRAND_BLUE,
    fontFamily: fonts.NEUEHAASUNICAPRO_MEDIUM,
    fontSize: metrics.fontMedium,
    fontVariant: ['tabular-nums'],
  },
  unit: { fontFamily: fonts.NEUEHAASUNICAPRO_REGULAR, fontSize: metrics.fontXXSmall },
  short: { color: colors.QV_RED },
});
