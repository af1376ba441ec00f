import { StyleSheet, View } from 'react-native';

import { AmountRow } from '#/components/layout/AmountRow';
import { BillingAddress } from '#/components/payment/BillingAddress';
import { Taxes } from '#/components/payment/Taxes';
import { TotalRow } from '#/components/payment/TotalRow';
import { NameAndDetail, Text, useTranslations } from '#/components/text';
import type { PaymentConfirmation } from '#/models/cart/confirmations';
import type { PremiumCabin } from '#/models/trips/getPremiumCabin';

interface Props {
  confirmation: PaymentConfirmation;
  upgrades: readonly {
    flight: string;
    route: string;
    cabin: PremiumCabin;
    documents: readonly string[];
  }[];
}

const TEXT_PREFIX =
  'NATIVE_MY_TRIPS_CHECK_IN_CABIN_UPGRADE_UPSELL_CONFIRMATION_PAGE_UPGRADE_NUMBER';
const DOCUMENT_LABELS = {
  ALTIVA: TEXT_PREFIX,
  ALTIVA_LIGHT: `${TEXT_PREFIX}_ALTIVA_LIGHT`,
  ALTIVA_ONE: `${TEXT_PREFIX}_CLASE_ALTIVA_ONE`,
} as const;

export const UpgradeReceipt = ({ confirmation, upgrades }: Props) => {
  const t = useTranslations();
  const { cart, points, paymentSummary = [] } = confirmation;
  const { total = 0, currencyCode } = cart.currencyTotal;
  const payment = paymentSummary?.find((entry) => 'billingAddress' in entry);
  // Only the response to the payment contains these numbers, and it may have been lost.
  const documented = upgrades.filter(({ documents }) => documents.length > 0);
  return (
    <View style={styles.receipt}>
      <TotalRow
        name={t('NATIVE_MY_TRIPS_CHECK_IN_CABIN_UPGRADE_UPSELL_CONFIRMATION_PAGE_TOTAL')}
        total={total}
        points={points.total}
        currencyCode={currencyCode}
      />
      <Taxes amount={cart.currencyTotal} />
      {documented.map(({ flight, route, cabin, documents }) => (
        <AmountRow
          key={flight}
          name={<NameAndDetail name={t(DOCUMENT_LABELS[cabin])} detail={route} />}
          amount={<Text variant="strong">{documents.join(', ')}</Text>}
        />
      ))}
      {payment && 'billingAddress' in payment && (
        <BillingAddress address={payment.billingAddress} />
      )}
    </View>
  );
};

const styles = StyleSheet.create({ receipt: { alignSelf: 'stretch', gap: 8 } });
