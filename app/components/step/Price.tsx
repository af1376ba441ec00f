import { Text, type TextTone, useTexts } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';

interface Props {
  money: number;
  currencyCode?: string;
  points?: number;
  /** Its parts stand above it, with their cents. */
  isSum?: boolean;
  /** Of the points; "urgent" while they cannot be paid. */
  tone?: TextTone;
}

/** Keeps an amount and its unit on one line. */
const SPACE = '\u00a0';

/** A price in money, and the points that pay beside it. */
export const Price = ({ money, currencyCode, points = 0, isSum, tone }: Props) => {
  const t = useTexts();
  return (
    <Text variant="figure" style={{ flexShrink: 1, textAlign: 'right' }}>
      {`${MessageFormat.formatCurrency(money, isSum)}${SPACE}`}
      <Text variant="caption">{currencyCode}</Text>
      {points > 0 && (
        <Text variant="figure" tone={tone}>
          {` +${SPACE}${MessageFormat.formatPoints(points)}${SPACE}`}
          <Text variant="caption" tone={tone}>
            {t('NATIVE_CHECKIN_FOOTER_ALTIVA_POINTS')}
          </Text>
        </Text>
      )}
    </Text>
  );
};
