import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { AmountRow } from '#/components/layout/AmountRow';
import { Text, useTexts } from '#/components/text';
import type { RootState } from '#/store/asyncActions';
import { getMember } from '#/store/sessionSelectors';

import type { Payable } from './payable';
import { isGiftCardMethod, type PaymentMethod } from './paymentMethods';
import { formatPurchaseTotal } from './PurchaseLines';

interface Props {
  method: PaymentMethod;
  due: Payable<unknown>['due'];
}

/** What the card pays and what the points pay, where they share a price. */
export const SharedPayment = ({ method, due }: Props) => {
  const t = useTexts();
  const number = useSelector((state: RootState) => getMember(state)?.ffNumber);
  const { money, points, currencyCode } = due;
  if (money <= 0 || points <= 0) return null;
  const card = isGiftCardMethod(method) ? 'NATIVE_CHECKOUT_UATP' : 'NATIVE_CHECKOUT_CREDIT_DEBIT';
  const shares = [
    { name: t(card), amount: formatPurchaseTotal(money, 0, currencyCode) },
    { name: `Norvane Rewards ${number ?? ''}`, amount: formatPurchaseTotal(0, points) },
  ];
  return (
    <View style={styles.shares}>
      <Text variant="strong">{t('NATIVE_CHECKOUT_SUMMARY_TITLE')}</Text>
      {shares.map(({ name, amount }) => (
        <AmountRow
          key={name}
          name={<Text tone="quiet">{name.trim()}</Text>}
          amount={<Text variant="strong">{amount}</Text>}
        />
      ))}
    </View>
  );
};

const styles = StyleSheet.create({ shares: { gap: 4, marginTop: 16 } });
