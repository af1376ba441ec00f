import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { Link } from '#/components/controls/link';
import { AmountRow } from '#/components/layout/AmountRow';
import { Card } from '#/components/layout/card';
import { Page } from '#/components/page/Page';
import { PurchaseLines } from '#/components/payment/PurchaseLines';
import { Taxes } from '#/components/payment/Taxes';
import { TotalRow } from '#/components/payment/TotalRow';
import { useManagedCart } from '#/components/step';
import { Text, useTexts } from '#/components/text';
import { MessageFormat } from '#/config/MessageFormat';
import { screenBar } from '#/config/screenBar';
import type { PropsOf } from '#/config/ScreenProps';
import type { PurchaseLine } from '#/models/cart/purchaseLines';
import { getPurchasesInCart, pickPurchases } from '#/models/cart/purchases';
import type { FrontCabin } from '#/models/trips/frontCabin';
import { getPNRUIModelByPNRCode } from '#/store/api/reservationSelectors';
import type { RootState } from '#/store/asyncActions';

import { cabinOfFlight } from './cabins';
import { GoneUpgrade } from './GoneUpgrade';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    MY_TRIPS_CHECK_IN_CABIN_UPGRADE_UPSELL_CART: { pnrCode: string };
  }
}

const TEXT = 'NATIVE_MY_TRIPS_CHECK_IN_CABIN_UPGRADE_UPSELL_CART';

interface UpgradeProps {
  route: string;
  line: PurchaseLine;
  cabin: FrontCabin;
  showsPeople: boolean;
}

const Upgrade = ({ route, line, cabin, showsPeople }: UpgradeProps) => {
  const t = useTexts();
  return (
    <View>
      <Text variant="caption" tone="quiet">
        {route}
      </Text>
      <AmountRow
        name={<Text>{`${line.quantity}  ${t(`${TEXT}_UPGRADE_${cabin}`)}`}</Text>}
        amount={<Text variant="strong">{MessageFormat.formatCurrency(line.total, true)}</Text>}
      />
      {showsPeople &&
        line.people.map(({ name }) => (
          <Text key={name} variant="caption" tone="quiet">
            {name}
          </Text>
        ))}
    </View>
  );
};

/** What the flights cost that are ticked for an upgrade, over the page that offers them. */
const UpgradeCart = ({ pnrCode }: PropsOf<'MY_TRIPS_CHECK_IN_CABIN_UPGRADE_UPSELL_CART'>) => {
  const t = useTexts();
  const [showsPeople, setShowsPeople] = useState(false);
  const { cart } = useManagedCart(pnrCode);
  const pnr = useSelector((state: RootState) => getPNRUIModelByPNRCode(state, pnrCode));
  if (!cart || !pnr) return <GoneUpgrade />;
  const purchases = getPurchasesInCart(cart.getTravelerArray());
  const upgrades = pickPurchases(purchases, (kind) => kind === 'upgrade');
  // What the booking owes besides is paid with them.
  const others = pickPurchases(purchases, (kind) => kind !== 'upgrade');
  return (
    <Page ground="purple">
      {upgrades.total > 0 && (
        <Card padding={16} style={styles.card}>
          <View style={styles.head}>
            <Text variant="title" level={2} style={styles.title}>
              {t(`${TEXT}_TITLE`)}
            </Text>
            <Link underline onPress={() => setShowsPeople(!showsPeople)}>
              {t(showsPeople ? `${TEXT}_HIDE_TRAVELERS` : `${TEXT}_SEE_TRAVELERS`)}
            </Link>
          </View>
          {upgrades.purchases.flatMap(({ route, lines }) =>
            lines.map((line) => (
              <Upgrade
                key={route}
                cabin={cabinOfFlight(pnr, line.upgradedFlight ?? '')}
                {...{ route, line, showsPeople }}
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

UpgradeCart.navigatorOptions = screenBar({ title: `${TEXT}_PAGE_TITLE`, hasCross: true });

export default UpgradeCart;

const styles = StyleSheet.create({
  card: { gap: 12 },
  head: { flexDirection: 'row', alignItems: 'baseline', gap: 12 },
  title: { flex: 1 },
});
