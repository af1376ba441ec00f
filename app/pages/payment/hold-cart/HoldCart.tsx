import { AmountRow } from '#/components/layout/AmountRow';
import { SectionSeparator } from '#/components/layout/SectionSeparator';
import { formatPurchaseTotal } from '#/components/payment/PurchaseLines';
import Touchable from '#/components/controls/touchable/Touchable';
import { Page } from '#/components/page/Page';
import { PageFooter } from '#/components/page/PageFooter';
import { PriceRow } from '#/components/step';
import { Text, useTranslations } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import type { PropsOf } from '#/config/ScreenProps';
import { colors } from '#/config/theme';
import type { CartPNR } from '#/models/cart/CartPNR';
import { getBaseFare, getFareTaxes, type HoldFares } from '#/models/trips/holdFares';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';

import { Flights } from '../shared/Flights';
import { HoldCartHeader } from './HoldCartHeader';
import { ExtrasSection } from './ExtrasSection';
import { TravelersSection } from './TravelersSection';
import { SeatsSection } from './SeatsSection';
import { HoldCartSection } from './HoldCartSection';
import { TaxesSection } from './TaxesSection';
import { TripSection } from './TripSection';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    SHOPPING_CART_ON_HOLD: {
      pnrUIModel: PNRUIModel;
      shoppingCartModel: CartPNR;
      pricePerPassengerTypeMap?: HoldFares | null;
    };
  }
}

const HoldCart = (props: PropsOf<'SHOPPING_CART_ON_HOLD'>) => {
  const { pnrUIModel: pnr, shoppingCartModel: cart, pricePerPassengerTypeMap: fares } = props;
  const t = useTranslations();
  const { total = 0, currencyCode } = cart.currencyTotal;
  const baseFare = getBaseFare(fares);
  const close = () => NavigationService.dismissModal(props.componentId);
  return (
    <Page
      header={<HoldCartHeader onPress={close} />}
      footer={
        <PageFooter>
          <Touchable onPress={close}>
            <PriceRow
              alwaysShowsCents
              title={t('NATIVE_BOOKING_CONFIRMATION_SUMMARY_TOTAL')}
              money={total}
              points={cart.getTotalShoppingCartPoints()}
              currencyCode={currencyCode}
            />
          </Touchable>
        </PageFooter>
      }
    >
      <HoldCartSection stepNumber={1} title={t('NATIVE_BOOKING_CART_STEP_TITLE_SEARCH')}>
        <TripSection pnr={pnr} cart={cart} />
      </HoldCartSection>
      <HoldCartSection stepNumber={2} title={t('NATIVE_BOOKING_CART_STEP_TITLE_FLIGHTS')}>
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
      </HoldCartSection>
      <HoldCartSection stepNumber={3} title={t('NATIVE_BOOKING_CART_STEP_TITLE_PASSENGERS')}>
        <TravelersSection cart={cart} />
      </HoldCartSection>
      <HoldCartSection stepNumber={4} title={t('NATIVE_BOOKING_CART_STEP_TITLE_SEATS')}>
        <SeatsSection pnr={pnr} cart={cart} />
      </HoldCartSection>
      <HoldCartSection stepNumber={5} title={t('NATIVE_BOOKING_CART_STEP_TITLE_EXTRA')}>
        <ExtrasSection pnr={pnr} cart={cart} />
      </HoldCartSection>
      <HoldCartSection stepNumber={6} title={t('NATIVE_BOOKING_CART_STEP_TITLE_FINISH')}>
        <TaxesSection
          taxes={baseFare > 0 ? getFareTaxes(fares) : cart.currencyTotal}
          currencyCode={currencyCode}
        />
      </HoldCartSection>
    </Page>
  );
};

HoldCart.navigatorStyle = { navBarHidden: true, statusBarColor: colors.WHITE };

export default HoldCart;
