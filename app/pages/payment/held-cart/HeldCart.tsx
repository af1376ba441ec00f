import { ScrollView, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { Card } from '#/components/layout/card';
import { softShadow } from '#/components/layout/card/softShadow';
import { PurchaseLines } from '#/components/payment/PurchaseLines';
import { Taxes } from '#/components/payment/Taxes';
import { TotalRow } from '#/components/payment/TotalRow';
import { Text, useTexts } from '#/components/text';
import { formatDateMedium, handleFormat } from '#/config/dates';
import { MessageFormat } from '#/config/MessageFormat';
import type { PropsOf } from '#/config/ScreenProps';
import { closeNavigationButton } from '#/config/tabs';
import { colors } from '#/config/theme';
import TranslateManager from '#/config/TranslateManager';
import type { CartPNR } from '#/models/cart/CartPNR';
import { getPurchasesInCart } from '#/models/cart/purchases';
import type { BookedLegUIModel } from '#/models/trips/BookedLegUIModel';
import { getFareTotals, type HeldFares } from '#/models/trips/heldFares';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import { getLanguage, getStorefront } from '#/store/sessionSelectors';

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

const Leg = ({ leg }: { leg: BookedLegUIModel }) => {
  const language = useSelector(getLanguage);
  const storefront = useSelector(getStorefront);
  const hourOf = (date: typeof leg.departureDateTime) =>
    handleFormat({ date, storefront, language });
  const flights = leg.segments.map(
    (flight) => `${flight.operatingCarrier} ${flight.operatingFlightCode}`,
  );
  return (
    <View style={styles.leg}>
      <Text variant="strong">
        {`${leg.departureAirportCode} ${hourOf(leg.departureDateTime)} → ${leg.arrivalAirportCode} ${hourOf(leg.arrivalDateTime)}`}
      </Text>
      <Text tone="quiet">
        {[formatDateMedium(leg.departureDateTime, language), ...flights].join(' · ')}
      </Text>
    </View>
  );
};

const PEOPLE = {
  ADULT: 'NATIVE_NUMBER_OF_ADULTS',
  CHILD: 'NATIVE_NUMBER_OF_CHILDREN',
  INFANT: 'NATIVE_NUMBER_OF_INFANTS',
} as const;

const isKnownType = (paxType: string): paxType is keyof typeof PEOPLE => paxType in PEOPLE;

/** What the flights cost, by kind of traveller. */
const Fares = ({ cart, fares }: { cart: CartPNR; fares?: HeldFares | null }) => {
  const t = useTexts();
  const travelers = cart.getAllTravelers();
  const count = (type: string) =>
    travelers.count(({ paxType, hasInfant }) => (type === 'INFANT' ? hasInfant : paxType === type));
  return getFareTotals(fares).map(({ paxType, total }) => (
    <View key={paxType} style={styles.fare}>
      <Text>{isKnownType(paxType) ? t.count(PEOPLE[paxType], count(paxType)) : paxType}</Text>
      <Text variant="strong">{MessageFormat.formatCurrency(total, true)}</Text>
    </View>
  ));
};

const Title = ({ children }: { children: string }) => (
  <Text level={2} variant="title" style={styles.title}>
    {children}
  </Text>
);

/** What a reservation holds that is yet to be paid. */
const HeldCart = (props: PropsOf<'SHOPPING_CART_ON_HOLD'>) => {
  const { pnrUIModel, shoppingCartModel, pricePerPassengerTypeMap } = props;
  const t = useTexts();
  const travelers = shoppingCartModel.getAllTravelers();
  const purchases = getPurchasesInCart(travelers);
  const { total = 0, currencyCode } = shoppingCartModel.currencyTotal;
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      <Card padding={16} style={softShadow}>
        <Title>{t('NATIVE_BOOKING_CART_STEP_TITLE_FLIGHTS')}</Title>
        {pnrUIModel.getAllLegs().map((leg) => (
          <Leg key={leg.legCode} leg={leg} />
        ))}
        <Fares cart={shoppingCartModel} fares={pricePerPassengerTypeMap} />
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
  leg: { paddingVertical: 6 },
  fare: { flexDirection: 'row', justifyContent: 'space-between', gap: 12, paddingVertical: 6 },
  person: { paddingVertical: 4 },
});

HeldCart.navigatorOptions = {
  get title() {
    return TranslateManager.get('NATIVE_SHOPPING_CART_TITLE');
  },
};
HeldCart.navigatorButtons = { rightButtons: [closeNavigationButton] };

export default HeldCart;
