import { AmountRow } from '#/components/layout/AmountRow';
import { Text, useTranslations } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';
import { View } from 'react-native';

interface Props {
  title?: string;
  subtitle?: string;
  price?: number | null;
  isIncluded?: boolean;
  currencyCode?: string | null;
}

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
            {`${MessageFormat.formatCurrency(price, { alwaysShowsCents: true })} `}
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
