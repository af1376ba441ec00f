import { View } from 'react-native';

import { AmountRow } from '#/components/layout/AmountRow';
import { Text, useTranslations } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';
import { sumAmounts } from '#/models/base/money';
import type { DiscountTotals } from '#/models/cart/confirmationCarts';

export const getTotalDiscount = ({ couponTotal, discountTotal = 0 }: DiscountTotals): number =>
  sumAmounts([Math.abs(couponTotal?.total ?? 0), Math.abs(discountTotal)]);

const Row = ({ name, amount }: { name: string; amount: number }) => (
  <AmountRow
    name={<Text>{name}</Text>}
    amount={
      <Text variant="strong">{`−${MessageFormat.formatCurrency(Math.abs(amount), { alwaysShowsCents: true })}`}</Text>
    }
  />
);

export const DiscountRows = ({ couponTotal, discountCode, discountTotal }: DiscountTotals) => {
  const t = useTranslations();
  if (!couponTotal && !discountTotal) return null;
  const { quantity = 1, total = 0 } = couponTotal ?? {};
  const coupon = t('NATIVE_PURCHASE_COUPON');
  return (
    <View>
      <Text variant="title" level={2}>
        {t('NATIVE_PURCHASE_DISCOUNTS')}
      </Text>
      {couponTotal && (
        <Row name={quantity > 1 ? `${coupon} (${quantity})` : coupon} amount={total} />
      )}
      {discountTotal ? <Row name={discountCode ?? ''} amount={discountTotal} /> : null}
    </View>
  );
};
