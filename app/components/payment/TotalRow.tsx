import { AmountRow } from '#/components/layout/AmountRow';
import { Text, useTranslations } from '#/components/text';

import { formatPurchaseTotal } from './PurchaseLines';

interface TotalRowProps {
  name?: string;
  total: number;
  points?: number;
  currencyCode?: string;
}

export const TotalRow = ({ name, total, points = 0, currencyCode }: TotalRowProps) => {
  const t = useTranslations();
  return (
    <AmountRow
      name={<Text variant="title">{name ?? t('NATIVE_CHECKOUT_TOTAL_COST')}</Text>}
      amount={
        <Text variant="time" style={{ textAlign: 'right' }}>
          {formatPurchaseTotal(total, points, currencyCode)}
        </Text>
      }
      style={{ paddingVertical: 12 }}
    />
  );
};
