import { AmountRow } from '#/components/layout/AmountRow';
import { SectionSeparator } from '#/components/layout/SectionSeparator';
import { formatPurchaseTotal } from '#/components/payment/PurchaseLines';
import { Touchable } from '#/components/controls/touchable';
import { Page } from '#/components/page/Page';
import { PageFooter } from '#/components/page/PageFooter';
import { PriceRow } from '#/components/step';
import { Text, useTexts } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import type { PropsOf } from '#/config/ScreenProps';
import { colors } from '#/config/theme';
import type { CartPNR } from '#/models/cart/CartPNR';
import { getBaseFare, getFareTaxes, type HeldFares } from '#/models/trips/heldFares';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';

import { Flights } from '../shared/Flights';
import { CartBar } from './CartBar';
import { ExtrasSection } from './ExtrasSection';
import { PeopleSection } from './PeopleSection';
import { SeatsSection } from './SeatsSection';
import { Section } from './Section';
import { TaxesSection } from './TaxesSection';
import { TripSection } from './TripSection';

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

/** What a reservation holds that is yet to be paid, step by step as it was booked. */
const HeldCart = (props: PropsOf<'SHOPPING_CART_ON_HOLD'>) => {
  const { pnrUIModel: pnr, shoppingCartModel: cart, pricePerPassengerTypeMap: fares } = props;
  const t = useTexts();
  const { total = 0, currencyCode } = cart.currencyTotal;
  const baseFare = getBaseFare(fares);
  const close = () => NavigationService.dismissModal(props.componentId);
  return (
    <Page
      header={<CartBar onPress={close} />}
      footer={
        <PageFooter>
          <Touchable onPress={close}>
            <PriceRow
              isSum
              title={t('NATIVE_BOOKING_CONFIRMATION_SUMMARY_TOTAL')}
              money={total}
              points={cart.getTotalShoppingCartPoints()}
              currencyCode={currencyCode}
            />
          </Touchable>
        </PageFooter>
      }
    >
      <Section place={1} title={t('NATIVE_BOOKING_CART_STEP_TITLE_SEARCH')}>
        <TripSection pnr={pnr} cart={cart} />
      </Section>
      <Section place={2} title={t('NATIVE_BOOKING_CART_STEP_TITLE_FLIGHTS')}>
        <Flights hasTitle={false} pnr={pnr} cart={cart} />
        {baseFare > 0 && (
          <>
            <SectionSeparator />
            <AmountRow
              name={
                <Text>
                  {`${t('NATIVE_BOOKING_ITINERARY_PRICE')} ${t('NATIVE_BOOKING_BASE_FARE_PRICE')}`}
                </Text>
              }
              amount={
                <Text variant="strong">{formatPurchaseTotal(baseFare, 0, currencyCode)}</Text>
              }
            />
          </>
        )}
      </Section>
      <Section place={3} title={t('NATIVE_BOOKING_CART_STEP_TITLE_PASSENGERS')}>
        <PeopleSection cart={cart} />
      </Section>
      <Section place={4} title={t('NATIVE_BOOKING_CART_STEP_TITLE_SEATS')}>
        <SeatsSection pnr={pnr} cart={cart} />
      </Section>
      <Section place={5} title={t('NATIVE_BOOKING_CART_STEP_TITLE_EXTRA')}>
        <ExtrasSection pnr={pnr} cart={cart} />
      </Section>
      <Section place={6} title={t('NATIVE_BOOKING_CART_STEP_TITLE_FINISH')}>
        <TaxesSection
          taxes={baseFare > 0 ? getFareTaxes(fares) : cart.currencyTotal}
          currencyCode={currencyCode}
        />
      </Section>
    </Page>
  );
};

HeldCart.navigatorStyle = { navBarHidden: true, statusBarColor: colors.WHITE };

export default HeldCart;
