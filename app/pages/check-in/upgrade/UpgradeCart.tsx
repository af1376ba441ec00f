import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import Link from '#/components/controls/link/Link';
import { AmountRow } from '#/components/layout/AmountRow';
import Card from '#/components/layout/card/Card';
import { Page } from '#/components/page/Page';
import { PurchaseLines } from '#/components/payment/PurchaseLines';
import { Taxes } from '#/components/payment/Taxes';
import { TotalRow } from '#/components/payment/TotalRow';
import { useManageBookingCart } from '#/components/step';
import { Text, useTranslations } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';
import { createTopBar } from '#/config/createTopBar';
import type { PropsOf } from '#/config/ScreenProps';
import type { PurchaseLine } from '#/models/cart/purchaseLines';
import { getPurchasesInCart, filterPurchases } from '#/models/cart/purchases';
import type { PremiumCabin } from '#/models/trips/getPremiumCabin';
import type { RootState } from '#/store/asyncActions';
import { getPNRUIModelByPNRCode } from '#/store/trips/reservationSelectors';

import { getFlightPremiumCabin } from './cabins';
import { UpgradeUnavailable } from './UpgradeUnavailable';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    MY_TRIPS_CHECK_IN_CABIN_UPGRADE_UPSELL_CART: { pnrCode: string };
  }
}

const TEXT_PREFIX = 'NATIVE_MY_TRIPS_CHECK_IN_CABIN_UPGRADE_UPSELL_CART';

interface UpgradeProps {
  route: string;
  line: PurchaseLine;
  cabin: PremiumCabin;
  showsTravelers: boolean;
}

const Upgrade = ({ route, line, cabin, showsTravelers }: UpgradeProps) => {
  const t = useTranslations();
  return (
    <View>
      <Text variant="caption" tone="secondary">
        {route}
      </Text>
      <AmountRow
        name={<Text>{`${line.quantity}  ${t(`${TEXT_PREFIX}_UPGRADE_${cabin}`)}`}</Text>}
        amount={
          <Text variant="strong">
            {MessageFormat.formatCurrency(line.total, { alwaysShowsCents: true })}
          </Text>
        }
      />
      {showsTravelers &&
        line.shares.map(({ name }) => (
          <Text key={name} variant="caption" tone="secondary">
            {name}
          </Text>
        ))}
    </View>
  );
};

const UpgradeCart = ({ pnrCode }: PropsOf<'MY_TRIPS_CHECK_IN_CABIN_UPGRADE_UPSELL_CART'>) => {
  const t = useTranslations();
  const [showsTravelers, setShowsTravelers] = useState(false);
  const { cart } = useManageBookingCart(pnrCode);
  const pnr = useSelector((state: RootState) => getPNRUIModelByPNRCode(state, pnrCode));
  if (!cart || !pnr) return <UpgradeUnavailable />;
  const purchases = getPurchasesInCart(cart.getTravelerArray());
  const upgrades = filterPurchases(purchases, (kind) => kind === 'upgrade');
  // Other unpaid items of the booking are paid together with the upgrades.
  const others = filterPurchases(purchases, (kind) => kind !== 'upgrade');
  return (
    <Page background="purple">
      {upgrades.total > 0 && (
        <Card padding={16} style={styles.card}>
          <View style={styles.header}>
            <Text variant="title" level={2} style={styles.title}>
              {t(`${TEXT_PREFIX}_TITLE`)}
            </Text>
            <Link underline onPress={() => setShowsTravelers(!showsTravelers)}>
              {t(showsTravelers ? `${TEXT_PREFIX}_HIDE_TRAVELERS` : `${TEXT_PREFIX}_SEE_TRAVELERS`)}
            </Link>
          </View>
          {upgrades.purchases.flatMap(({ route, lines }) =>
            lines.map((line) => (
              <Upgrade
                key={route}
                cabin={getFlightPremiumCabin(pnr, line.upgradedFlight ?? '')}
                {...{ route, line, showsTravelers }}
              />
            )),
          )}
        </Card>
      )}
      <Card padding={16}>
        <PurchaseLines purchases={others.purchases} />
        <TotalRow
          total={cart.getCartTotal()}
          points={cart.getTotalShoppingCartPoints()}
          currencyCode={cart.getCartCurrencyCode()}
        />
        <Taxes amount={cart.currencyTotal} />
      </Card>
    </Page>
  );
};

UpgradeCart.navigatorOptions = createTopBar({
  title: `${TEXT_PREFIX}_PAGE_TITLE`,
  showClose: true,
});

export default UpgradeCart;

const styles = StyleSheet.create({
  card: { gap: 12 },
  header: { flexDirection: 'row', alignItems: 'baseline', gap: 12 },
  title: { flex: 1 },
});
