import { Text, type TextTone, useTexts } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';

interface Props {
  money: number;
  currencyCode?: string;
  points?: number;
  /** Its parts stand above it, with their cents. */
  isSum?: boolean;
  /** Of the points; "urgent" where they are not enough. */
  tone?: TextTone;
}

/** Keeps an amount and its unit on one line. */
const SPACE = '\u00a0';

/** A price in money, in points, or both. */
export const Price = ({ money, currencyCode, points = 0, isSum, tone }: Props) => {
  const t = useTexts();
  const hasMoney = money > 0 || points === 0;
  return (
    <Text variant="figure" style={{ flexShrink: 1, textAlign: 'right' }}>
      {hasMoney && `${MessageFormat.formatCurrency(money, isSum)}${SPACE}`}
      {hasMoney && <Text variant="caption">{currencyCode}</Text>}
      {points > 0 && (
        <Text variant="figure" tone={tone}>
          {`${hasMoney ? ` +${SPACE}` : ''}${MessageFormat.formatPoints(points)}${SPACE}`}
          <Text variant="caption" tone={tone}>
            {t('NATIVE_CHECKIN_FOOTER_ALTIVA_POINTS')}
          </Text>
        </Text>
      )}
    </Text>
  );
};
