import { Text, type TextTone, useTranslations } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';

interface Props {
  money: number;
  currencyCode?: string;
  points?: number;
  /** Its parts stand above it, with their cents. */
  alwaysShowsCents?: boolean;
  /** Of the points; "urgent" while they cannot be paid. */
  tone?: TextTone;
  /** In the bar above a step. */
  isSmall?: boolean;
}

/** Keeps an amount and its unit on one line. */
const SPACE = '\u00a0';

/** A price in money, and the points that pay beside it. */
export const Price = ({
  money,
  currencyCode,
  points = 0,
  alwaysShowsCents,
  tone,
  isSmall,
}: Props) => {
  const t = useTranslations();
  const [size, unitSize] = isSmall ? [13, 11] : [];
  return (
    <Text variant="figure" size={size} style={{ flexShrink: 1, textAlign: 'right' }}>
      {`${MessageFormat.formatCurrency(money, alwaysShowsCents)}${SPACE}`}
      <Text variant="caption" size={unitSize}>
        {currencyCode}
      </Text>
      {points > 0 && (
        <Text variant="figure" size={size} tone={tone}>
          {` +${SPACE}${MessageFormat.formatPoints(points)}${SPACE}`}
          <Text variant="caption" size={unitSize} tone={tone}>
            {t('NATIVE_CHECKIN_FOOTER_ALTIVA_POINTS')}
          </Text>
        </Text>
      )}
    </Text>
  );
};
