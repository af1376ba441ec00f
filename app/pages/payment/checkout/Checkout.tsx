import { useDispatch, useSelector } from 'react-redux';

import Card from '#/components/layout/card/Card';
import { softShadow } from '#/components/layout/card/softShadow';
import { SectionSeparator } from '#/components/layout/SectionSeparator';
import { PaymentSection, usePayment, useTerms } from '#/components/payment';
import { CashReferences } from '#/components/payment/CashReferences';
import { PurchaseLines } from '#/components/payment/PurchaseLines';
import { Taxes } from '#/components/payment/Taxes';
import { usePreloadScreens } from '#/components/page/usePreloadScreens';
import {
  Step,
  createStepTopBar,
  StepFooter,
  type StepControl,
  type StepTrip,
  useStep,
  StepGuard,
} from '#/components/step';
import { Text, useTranslations } from '#/components/text';
import { canSubmitCheckin, isManageBooking } from '#/config/flowTypes';
import { NavigationService } from '#/config/NavigationService';
import { ScreenNames } from '#/config/ScreenNames';
import { backNavigationButton, closeNavigationButton } from '#/config/tabs';
import type { LegStepProps, StepPropsOf } from '#/flows/engine/FlowPassProps';
import { FlowNames } from '#/flows/FlowNames';
import { getPurchasesInCart } from '#/models/cart/purchases';
import { Navigation } from '#/platform/navigation';
import type { AppDispatch } from '#/store/asyncActions';
import { TrackingActions } from '#/store/tracking/TrackingActions';
import { createPayableCart } from '#/store/payment/createPayableCart';
import { getStorefront } from '#/store/sessionSelectors';

import { LegSummary } from '../shared/LegSummary';
import { HoldEndedWarning } from './HoldEndedWarning';
import { HoldPaymentNotice } from './HoldPaymentNotice';
import { useResetPaymentConfirmation } from './useResetPaymentConfirmation';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    MY_TRIPS_CHECK_IN_CHECKOUT: LegStepProps;
  }
}

/** Preloaded so that the receipt opens even if the connection is lost after the payment. */
const NEXT_SCREENS = [ScreenNames.PAYMENT_DETAILS] as const;

type Props = StepPropsOf<'MY_TRIPS_CHECK_IN_CHECKOUT'>;

const isHoldPayment = ({ flowObject }: Pick<Props, 'flowObject'>): boolean =>
  flowObject.name === FlowNames.MYB_PAYMENT_ON_HOLD;

const NothingDue = ({ pnr, leg, cart }: StepTrip) => {
  const t = useTranslations();
  const purchases = getPurchasesInCart(cart.getTravelerArray());
  return (
    <>
      <Text variant="heading" level={2}>
        {t('NATIVE_CHECKOUT_NOTHING_DUE')}
      </Text>
      <LegSummary {...{ pnr, leg, cart }} />
      {purchases.length > 0 && (
        <Card padding={16} style={softShadow}>
          <PurchaseLines purchases={purchases} total={cart.getCartTotal()} />
          <Taxes amount={cart.currencyTotal} />
        </Card>
      )}
    </>
  );
};

const Content = ({ step, pnr, leg, cart }: StepTrip & { step: StepControl }) => {
  const t = useTranslations();
  const dispatch = useDispatch<AppDispatch>();
  usePreloadScreens(NEXT_SCREENS);
  const { flowObject } = step.props;
  const payment = usePayment(
    createPayableCart({
      cart,
      pnrUIModel: pnr,
      isUpgrade: flowObject.name === FlowNames.UPGRADE,
      isBookingChange: !canSubmitCheckin(flowObject),
    }),
  );
  const terms = useTerms();
  const storefront = useSelector(getStorefront);
  const isHeldTrip = isHoldPayment(step.props);
  const openHeldCart = () =>
    NavigationService.showModal({
      screen: ScreenNames.SHOPPING_CART_ON_HOLD,
      passProps: {
        pnrUIModel: pnr,
        shoppingCartModel: cart,
        pricePerPassengerTypeMap: step.props.pricePerPassengerTypeMap,
      },
    });
  const paysMoney = cart.getCartTotal() > 0;
  const hasTotal = paysMoney || cart.getTotalShoppingCartPoints() > 0;

  const pay = async () => {
    if (paysMoney) {
      dispatch(
        TrackingActions.trackEventCheckoutProcess({
          url_value: '/reserva/confirmacion',
          flight_type: pnr.flightItineraryType,
          origin: leg.departureAirportCode,
          destination: leg.arrivalAirportCode,
          service_class: 'N/A',
          travelersCode: cart.travelersCode,
          travelDates: 'travelDates',
          storefront,
          ...payment.method,
          flow: isManageBooking(flowObject) ? 'MYB' : 'WCI',
          pnrCode: pnr.pnrCode,
        }),
      );
    }
    if (await payment.pay()) step.next();
  };

  return (
    <Step
      step={step}
      footer={
        <StepFooter
          alwaysShowsCents
          priceTitle={
            hasTotal ? t(isHeldTrip ? 'NATIVE_PAYMENT_ONHOLD_TOTAL' : 'TRANSACT_TOTAL') : undefined
          }
          onPricePress={isHeldTrip ? openHeldCart : () => step.openSummary()}
          button={{
            text: t(
              paysMoney
                ? 'NATIVE_PAYMENT_FORM_SAVE_AND_CONTINUE'
                : 'NATIVE_CHECKOUT_CONFIRMATION_CTA',
            ),
            isDisabled: !terms.areAccepted || !payment.isReady,
            onPress: pay,
          }}
        >
          {!hasTotal && terms.checkbox}
        </StepFooter>
      }
    >
      {isHeldTrip && (
        <>
          <CashReferences pnrCode={pnr.pnrCode} />
          <HoldEndedWarning pnrCode={pnr.pnrCode} />
        </>
      )}
      {hasTotal ? (
        <Text variant="heading" level={2}>
          {t('NATIVE_CHECKOUT_PAYMENT_INFORMATION')}
        </Text>
      ) : (
        <NothingDue {...{ pnr, leg, cart }} />
      )}
      {isHeldTrip && (
        <>
          <HoldPaymentNotice pnr={pnr} />
          <SectionSeparator />
        </>
      )}
      {hasTotal && <PaymentSection payment={payment} terms={terms.checkbox} />}
      {payment.notices}
    </Step>
  );
};

const Checkout = (props: Props) => {
  const isHeldTrip = isHoldPayment(props);
  const event = isManageBooking(props.flowObject) ? undefined : 'payment-confirmation';
  const step = useStep(props, {
    name: 'review-and-pay',
    event: isHeldTrip ? null : event,
    isPristine: isHeldTrip,
    closesAllModals: true,
  });
  useResetPaymentConfirmation();
  return (
    <StepGuard step={step} data={step.trip}>
      {(trip) => <Content step={step} {...trip} />}
    </StepGuard>
  );
};

Checkout.navigatorButtons = (props: Props) => {
  if (!isHoldPayment(props)) return createStepTopBar()(props);
  return {
    ...createStepTopBar({ title: 'NATIVE_PAYMENT_MYB_TITLE' })(props),
    // Back leads to the trip without a question, because nothing would be lost.
    leftButtons: [
      {
        ...closeNavigationButton,
        icon: backNavigationButton.icon,
        accessibilityLabel: Navigation.getButtonLabel('back'),
      },
    ],
  };
};

export default Checkout;
