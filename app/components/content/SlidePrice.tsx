import { StyleSheet, Text, type TextStyle, View } from 'react-native';

import { AccessibleGroup } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';
import { colors, fonts, metrics } from '#/config/theme';
import { getFontShrinkFactor } from '#/platform/font-scale';

const sizes = {
  offer: [45, 18, 12, 21],
  personal: [60, 40, 20, 28],
  tile: [22, 14, 12, 12],
  promotion: [32, 18, 12, 18],
} as const;

export type PriceSize = keyof typeof sizes;

const MAX_FONT_SCALE = 1.3;

const getTextSize = (size: number): TextStyle => {
  const fontSize = metrics.scale(size) * getFontShrinkFactor(MAX_FONT_SCALE);
  return { fontSize, lineHeight: fontSize * 1.15 };
};

interface Props {
  price: number;
  currency?: string;
  from?: string;
  size: PriceSize;
}

export const SlidePrice = ({ price, currency = '', from = '', size }: Props) => {
  const [amountSize, symbolSize, fromSize, currencySize] = sizes[size];
  const symbol = MessageFormat.getCurrencySymbol(currency || undefined);
  const amount = MessageFormat.formatNumber(price);
  const renderText = (text: string, fontSize: number) => (
    <Text maxFontSizeMultiplier={MAX_FONT_SCALE} style={[styles.text, getTextSize(fontSize)]}>
      {text}
    </Text>
  );
  // A tile is too narrow for long prices with the currency beside them.
  const isStacked = size === 'tile';
  return (
    <AccessibleGroup
      label={`${from} ${symbol}${amount} ${currency}`.trim()}
      style={isStacked ? styles.stack : styles.row}
    >
      <View style={styles.amount}>
        {renderText(symbol, symbolSize)}
        {renderText(amount, amountSize)}
      </View>
      <View style={isStacked && styles.line}>
        {renderText(from, fromSize)}
        {renderText(currency, currencySize)}
      </View>
    </AccessibleGroup>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8 },
  stack: { flexDirection: 'column-reverse', alignItems: 'flex-start' },
  line: { flexDirection: 'row', alignItems: 'baseline', gap: 4 },
  amount: { flexDirection: 'row', alignItems: 'baseline', gap: 2 },
  text: {
    color: colors.WHITE,
    fontFamily: fonts.NEUEHAASUNICAPRO_LIGHT,
    fontVariant: ['tabular-nums'],
  },
});
