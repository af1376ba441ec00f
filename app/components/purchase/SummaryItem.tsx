import { AmountRow } from '#/components/layout/amount-row';
import { Text, useTexts } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';
import { View } from 'react-native';

interface Props {
  title?: string;
  /** Whose it is, or how heavy. */
  subtitle?: string;
  /** Nothing for what is included. */
  price?: number | null;
  /** In place of a price, where "included" would not be true. */
  note?: string;
  currencyCode?: string | null;
}

/** A thing that is bought, with its price. */
export const SummaryItem = ({ title, subtitle, price, note, currencyCode }: Props) => {
  const t = useTexts();
  return (
    <AmountRow
      name={
        <View style={{ flexShrink: 1 }}>
          {title && <Text>{title}</Text>}
          {subtitle && (
            <Text variant={title ? 'caption' : 'body'} tone="quiet">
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
          <Text tone="quiet">{note ?? t('NATIVE_BOOKING_CONFIRMATION_SUMMARY_INCLUDED')}</Text>
        )
      }
    />
  );
};
