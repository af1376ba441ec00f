import { ScrollView, StyleSheet } from 'react-native';

import { Card } from '#/components/layout/card';
import { softShadow } from '#/components/layout/card/softShadow';
import { useEndRoom } from '#/components/page/useEndRoom';
import { PurchaseLines } from '#/components/payment/PurchaseLines';
import { Taxes } from '#/components/payment/Taxes';
import { TotalRow } from '#/components/payment/TotalRow';
import { Text, useTexts } from '#/components/text';
import { screenBar } from '#/config/screenBar';
import type { PropsOf } from '#/config/ScreenProps';
import { colors } from '#/config/theme';
import type { CartPNR } from '#/models/cart/CartPNR';
import { getPurchasesInCart } from '#/models/cart/purchases';
import type { HeldFares } from '#/models/trips/heldFares';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';

import { Flights } from '../shared/Flights';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    SHOPPING_CART_ON_HOLD: {
      /** The reservation that is held, and its cart. */
      pnrUIModel: PNRUIModel;
      shoppingCartModel: CartPNR;
      pricePerPassengerTypeMap?: HeldFares | null;
    };
  }
}

const Title = ({ children }: { children: string }) => (
  <Text level={2} variant="title" style={styles.title}>
    {children}
  </Text>
);

/** What a reservation holds that is yet to be paid. */
const HeldCart = (props: PropsOf<'SHOPPING_CART_ON_HOLD'>) => {
  const { pnrUIModel, shoppingCartModel, pricePerPassengerTypeMap } = props;
  const t = useTexts();
  const endRoom = useEndRoom(16);
  const travelers = shoppingCartModel.getAllTravelers();
  const purchases = getPurchasesInCart(travelers);
  const { total = 0, currencyCode } = shoppingCartModel.currencyTotal;
  return (
    <ScrollView style={styles.page} contentContainerStyle={[styles.content, endRoom]}>
      <Card padding={16} style={softShadow}>
        <Flights pnr={pnrUIModel} cart={shoppingCartModel} fares={pricePerPassengerTypeMap} />
      </Card>
      <Card padding={16} style={softShadow}>
        <Title>{t('NATIVE_BOOKING_CART_STEP_TITLE_PASSENGERS')}</Title>
        {travelers.map((traveler) => (
          <Text key={traveler.id} style={styles.person}>
            {traveler.getTravelerName()}
          </Text>
        ))}
      </Card>
      {purchases.length > 0 && (
        <Card padding={16} style={softShadow}>
          <Title>{t('NATIVE_BOOKING_CART_STEP_TITLE_EXTRA')}</Title>
          <PurchaseLines purchases={purchases} />
        </Card>
      )}
      <Card padding={16} style={softShadow}>
        <TotalRow
          total={total}
          points={shoppingCartModel.getTotalShoppingCartPoints()}
          currencyCode={currencyCode}
        />
        <Taxes amount={shoppingCartModel.currencyTotal} />
      </Card>
    </ScrollView>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.GREY_BACKGROUND },
  content: { gap: 12, padding: 16 },
  title: { marginBottom: 8 },
  person: { paddingVertical: 4 },
});

HeldCart.navigatorOptions = screenBar({ title: 'NATIVE_SHOPPING_CART_TITLE', hasCross: true });

export default HeldCart;
