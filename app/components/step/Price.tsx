import { Text, type TextTone, useTranslations } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';

interface Props {
  money: number;
  currencyCode?: string;
  points?: number;
  /** Set it if the parts of the price are listed above it with their cents. */
  alwaysShowsCents?: boolean;
  tone?: TextTone;
  isSmall?: boolean;
}

const NON_BREAKING_SPACE = '\u00a0';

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
      {`${MessageFormat.formatCurrency(money, { alwaysShowsCents })}${NON_BREAKING_SPACE}`}
      <Text variant="caption" size={unitSize}>
        {currencyCode}
      </Text>
      {points > 0 && (
        <Text variant="figure" size={size} tone={tone}>
          {` +${NON_BREAKING_SPACE}${MessageFormat.formatPoints(points)}${NON_BREAKING_SPACE}`}
          <Text variant="caption" size={unitSize} tone={tone}>
            {t('NATIVE_CHECKIN_FOOTER_ALTIVA_POINTS')}
          </Text>
        </Text>
      )}
    </Text>
  );
};
