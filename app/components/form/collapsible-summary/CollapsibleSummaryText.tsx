import { memo } from 'react';
import { StyleSheet, Text } from 'react-native';

import type { TranslationKey } from '#/config/texts/translationKeys';
import { colors, fonts, metrics } from '#/config/theme';
import TranslateManager from '#/config/TranslateManager';

export interface CollapsibleSummaryTextProps {
  /** Key of the field's label. */
  textId: TranslationKey;
  value?: unknown;
  /** What is wrong with the value, if anything. */
  error?: unknown;
}

/** One field of a closed section; red while it is missing or wrong. */
const CollapsibleSummaryText = ({ textId, value, error }: CollapsibleSummaryTextProps) => {
  const isShown = typeof value === 'string' || typeof value === 'number';
  const label = TranslateManager.get(textId);
  return (
    <Text style={[styles.line, (error || !value) && styles.wrong]}>
      {value && isShown ? `${label}: ${value}` : label}
    </Text>
  );
};

const styles = StyleSheet.create({
  line: {
    color: colors.GREY,
    fontFamily: fonts.NEUEHAASUNICAPRO_REGULAR,
    fontSize: metrics.fontXXSmall,
    lineHeight: metrics.getScaledRoundedValue(18),
  },
  wrong: { color: colors.QV_RED },
});

export default memo(CollapsibleSummaryText);
