import { AmountRow } from '#/components/layout/AmountRow';
import { Text, useTranslations } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';
import { View } from 'react-native';

interface Props {
  title?: string;
  /** Whose it is, or how heavy. */
  subtitle?: string;
  /** Nothing for what is included. */
  price?: number | null;
  /** Whether it is there without a price. */
  isIncluded?: boolean;
  currencyCode?: string | null;
}

/** A thing that is bought, with its price. */
export const SummaryItem = ({ title, subtitle, price, isIncluded = true, currencyCode }: Props) => {
  const t = useTranslations();
  return (
    <AmountRow
      name={
        <View style={{ flexShrink: 1 }}>
          {title && <Text>{title}</Text>}
          {subtitle && (
            <Text variant={title ? 'caption' : 'body'} tone="secondary">
              {subtitle}
            </Text>
          )}
        </View>
      }
      amount={
        price ? (
          <Text variant="strong">
            {`${MessageFormat.formatCurrency(price, true)} `}
            <Text variant="caption">{currencyCode}</Text>
          </Text>
        ) : (
          isIncluded && (
            <Text tone="secondary">{t('NATIVE_BOOKING_CONFIRMATION_SUMMARY_INCLUDED')}</Text>
          )
        )
      }
    />
  );
};
