import { useSelector } from 'react-redux';

import { ButtonGeneral } from '#/components/controls/button-general/ButtonGeneral';
import Card from '#/components/layout/card/Card';
import { Page } from '#/components/page/Page';
import { PageFooter } from '#/components/page/PageFooter';
import { PaymentSection, usePayment, useTerms } from '#/components/payment';
import { PurchaseLines } from '#/components/payment/PurchaseLines';
import { Taxes } from '#/components/payment/Taxes';
import { PriceRow } from '#/components/step';
import { useTranslations } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { createTopBar } from '#/config/createTopBar';
import { ScreenNames } from '#/config/ScreenNames';
import type { PropsOf } from '#/config/ScreenProps';
import manageBookingFlow from '#/flows/manageBookingFlow';
import { getStepCart } from '#/flows/stepCart';
import type { CartPNR } from '#/models/cart/CartPNR';
import { getPurchasesInCart } from '#/models/cart/purchases';
import type { PNRUIModel } from '#/models/trips/PNRUIModel';
import type { RootState } from '#/store/asyncActions';
import { createPayableCart } from '#/store/payment/createPayableCart';
import { getPNRUIModelByPNRCode } from '#/store/trips/reservationSelectors';

import { UpgradeUnavailable } from './UpgradeUnavailable';
import { createManageBookingTarget } from './createManageBookingTarget';
import { UpgradeSteps } from './UpgradeSteps';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    MY_TRIPS_CHECK_IN_CABIN_UPGRADE_UPSELL_PAYMENT: {
      pnrCode: string;
      legCode?: string;
      onUpgradeSuccess?: () => void;
    };
  }
}

type Props = PropsOf<'MY_TRIPS_CHECK_IN_CABIN_UPGRADE_UPSELL_PAYMENT'>;

const Payment = (props: Props & { cart: CartPNR; pnr: PNRUIModel }) => {
  const { componentId, cart, pnr, pnrCode, legCode, onUpgradeSuccess } = props;
  const t = useTranslations();
  const payment = usePayment(createPayableCart({ cart, pnrUIModel: pnr }));
  const terms = useTerms();

  const pay = async () => {
    if (!(await payment.pay())) return;
    onUpgradeSuccess?.();
    // Replaces the previous screens, so that the user cannot return to a paid cart.
    await NavigationService.resetTo(componentId, {
      screen: ScreenNames.UPGRADE_PAYMENT_CONFIRMATION,
      passProps: { flowObject: manageBookingFlow, pnrCode, legCode, isManaged: true },
    });
  };

  return (
    <Page
      background="purple"
      header={<UpgradeSteps step={2} onBack={() => NavigationService.pop(componentId)} />}
      footer={
        <PageFooter>
          <PriceRow
            alwaysShowsCents
            title={t('NATIVE_CHECKOUT_TOTAL_COST')}
            money={cart.getCartTotal()}
            points={cart.getTotalShoppingCartPoints()}
            currencyCode={cart.getCartCurrencyCode()}
          />
          <ButtonGeneral size="big" disabled={!terms.areAccepted || !payment.isReady} onPress={pay}>
            {t('NATIVE_PAYMENT_FORM_SAVE_AND_CONTINUE')}
          </ButtonGeneral>
        </PageFooter>
      }
    >
      <PaymentSection payment={payment} hasBilling />
      <Card padding={16}>
        <PurchaseLines purchases={getPurchasesInCart(cart.getTravelerArray())} />
        <Taxes amount={cart.currencyTotal} />
      </Card>
      {terms.checkbox}
      {payment.notices}
    </Page>
  );
};

const ManageBookingUpgradePayment = (props: Props) => {
  const { pnrCode, legCode } = props;
  const cart = useSelector((state: RootState) =>
    getStepCart(state, createManageBookingTarget(pnrCode, legCode)),
  );
  const pnr = useSelector((state: RootState) => getPNRUIModelByPNRCode(state, pnrCode));
  return cart && pnr ? <Payment {...props} cart={cart} pnr={pnr} /> : <UpgradeUnavailable />;
};

ManageBookingUpgradePayment.navigatorOptions = createTopBar({
  title: 'NATIVE_MY_TRIPS_CHECK_IN_CABIN_UPGRADE_PAGE_TITLE',
  showClose: true,
});

export default ManageBookingUpgradePayment;
