import { StyleSheet, View } from 'react-native';

import { AmountRow } from '#/components/layout/AmountRow';
import { Text, useTranslations } from '#/components/text';
import { formatDateXLarge, handleFormat } from '#/config/dates';
import { colors } from '#/config/theme';
import { MessageFormat } from '#/config/MessageFormat';
import { canBePaidInCash, type CashPayment } from '#/models/booking/paymentSummary';
import { useConfig } from '#/store/storeHooks';
import { findCashPayment, getPurchaseStatus } from '#/store/purchases/purchaseStatus';
import { useTimeAwareSelector } from '#/store/trips/useTimeAwareSelector';

export const useCashPayment = (pnrCode: string): CashPayment | undefined =>
  useTimeAwareSelector((state) => {
    const payment = findCashPayment(state, pnrCode);
    const isOverdue = getPurchaseStatus(state, pnrCode).kind === 'overdue';
    return payment && !isOverdue && canBePaidInCash(payment) ? payment : undefined;
  });

export const useCashPaymentText = ({ total, currencyCode, payUntil }: CashPayment) => {
  const t = useTranslations();
  const market = useConfig();
  const amount = MessageFormat.formatPrice(total, currencyCode, { alwaysShowsCents: true });
  return {
    title: t('NATIVE_BOOKING_CONFIRMATION_CASH_TITLE', { amount }),
    deadline: payUntil
      ? t('NATIVE_BOOKING_CONFIRMATION_PAYMENT_CASH_HEADER_COPY', {
          limitTime: handleFormat({ date: payUntil, ...market }),
          limitDate: formatDateXLarge(payUntil, market.language),
        })
      : '',
  };
};

const References = ({ payment }: { payment: CashPayment }) => {
  const t = useTranslations();
  const { title, deadline } = useCashPaymentText(payment);
  return (
    <View style={styles.references}>
      <Text variant="strong" level={3}>
        {title}
      </Text>
      {payment.references.map(({ shops, number }) => (
        <AmountRow
          key={number}
          name={<Text>{shops}</Text>}
          amount={
            <Text variant="figure" selectable>
              {number}
            </Text>
          }
        />
      ))}
      {deadline !== '' && <Text tone="warning">{deadline}</Text>}
      <Text>{t('NATIVE_BOOKING_CONFIRMATION_CASH_PAID')}</Text>
    </View>
  );
};

export const CashReferences = ({ pnrCode }: { pnrCode: string }) => {
  const payment = useCashPayment(pnrCode);
  return payment && <References payment={payment} />;
};

const styles = StyleSheet.create({
  references: {
    gap: 6,
    padding: 12,
    borderRadius: 12,
    backgroundColor: colors.QV_LIGHT_BLUE_ULTRA,
  },
});
