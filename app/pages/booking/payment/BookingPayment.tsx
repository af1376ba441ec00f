import { useEffect, useRef } from 'react';
import { shallowEqual, useDispatch, useSelector } from 'react-redux';

import { getCartAncillaries } from '#/analytics/cartEvents';
import { getBookingNavigatorButtons } from '#/components/booking/BookingBar';
import Link from '#/components/controls/link/Link';
import { useStableCallback } from '#/components/page/useStableCallback';
import { usePreloadScreens } from '#/components/page/usePreloadScreens';
import { usePayment } from '#/components/payment';
import { getBookingAmountDue } from '#/store/booking/bookingSelectors';
import { createPayableBooking } from '#/store/payment/createPayableBooking';
import { useFavoriteCard } from '#/components/payment/useFavoriteCard';
import {
  type BookingStepControl,
  Step,
  StepFooter,
  StepGuard,
  useBookingStep,
} from '#/components/step';
import { useTranslations } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { createTopBar } from '#/config/createTopBar';
import { ScreenNames } from '#/config/ScreenNames';
import type { StepProps, StepPropsOf } from '#/flows/engine/FlowPassProps';
import { getBridgePassFlags } from '#/models/booking/bridgePasses';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import { useEffectEvent } from '#/platform/useEffectEvent';
import { InteractionStudioEventNames } from '#/services/interactionStudioEvents';
import { retrieveISEvents } from '#/store/api/personalizationActions';
import type { AppDispatch } from '#/store/asyncActions';

import { AirportFeeAcceptance, useNeedsFeeAcceptance } from './AirportFeeAcceptance';
import { BookingPaymentMethods } from './BookingPaymentMethods';
import {
  InsuranceBeforePayment,
  type InsuranceBeforePaymentHandle,
} from './InsuranceBeforePayment';
import { PurchaseSummary } from './PurchaseSummary';
import { BookingRejectedModal } from './BookingRejectedModal';
import { usePaymentSelection } from './usePaymentSelection';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    BOOKING_PAYMENT: StepProps;
  }
}

declare module '#/flows/engine/FlowPassProps' {
  interface FlowPassProps {
    /**
     * All travelers have the pass for the border bridge on all legs (`isZIV`), or only some have it
     * (`isSinglePassZIV`).
     */
    isZIV?: boolean;
    isSinglePassZIV?: boolean;
  }
}

const NEXT_SCREENS = [ScreenNames.BOOKING_PAYMENT_CARD] as const;

interface ContentProps {
  step: BookingStepControl;
  cart: BookingShoppingCartUIModel;
}

const useTrackCartView = (cart: BookingShoppingCartUIModel) => {
  const dispatch = useDispatch<AppDispatch>();
  const trackView = useEffectEvent(() => {
    const complete = { Product: getCartAncillaries(cart) };
    void dispatch(
      retrieveISEvents({
        action: InteractionStudioEventNames.PAGINA_REVISAR_COMPRA,
        extraBody: { itemAction: 'View Cart', cart: { complete } },
      }),
    );
  });
  useEffect(() => trackView(), []);
};

const Content = ({ step, cart }: ContentProps) => {
  const t = useTranslations();
  const amountDue = useSelector(getBookingAmountDue, shallowEqual);
  const choice = usePaymentSelection();
  const { getFavoriteButtonProps, notice } = useFavoriteCard();
  const payment = usePayment(createPayableBooking(cart, amountDue), choice.entry);
  const clearCodeAfterFailure = useStableCallback(() => {
    if (payment.failureCount > 0) choice.clearSecurityCode();
  });
  useEffect(clearCodeAfterFailure, [clearCodeAfterFailure, payment.failureCount]);
  const pay = async () => {
    const paid = await payment.pay();
    if (paid) step.next({ pnrCode: paid.pnr, ...getBridgePassFlags(cart) });
  };
  useTrackCartView(cart);
  const needsFeeAcceptance = useNeedsFeeAcceptance(cart);
  const insuranceRef = useRef<InsuranceBeforePaymentHandle>(null);
  const total = { ...amountDue, money: cart.meta?.total?.currency?.total ?? 0 };

  return (
    <Step
      step={step}
      footer={
        <>
          {notice}
          <StepFooter
            button={{
              text: t('NATIVE_PAYMENT_FORM_SAVE_AND_CONTINUE'),
              isDisabled: needsFeeAcceptance || !payment.isReady,
              onPress: () => insuranceRef.current?.payOrOffer(),
            }}
          />
        </>
      }
    >
      <PurchaseSummary cart={cart} />
      {needsFeeAcceptance ? (
        <AirportFeeAcceptance cart={cart} />
      ) : (
        <BookingPaymentMethods {...{ choice, payment, getFavoriteButtonProps }} total={total} />
      )}
      <Link
        onPress={() =>
          void NavigationService.showModal({ screen: ScreenNames.BOOKING_PAYMENT_FARE_RULES })
        }
      >
        {t('NATIVE_BOOKING_PAYMENT_CASH_TERMS_RULES_LINK')}
      </Link>
      <InsuranceBeforePayment ref={insuranceRef} {...{ step, cart, pay }} />
      {payment.notices}
      <BookingRejectedModal
        rejection={payment.rejectionReason}
        onClose={payment.dismissRejection}
        repeatSearch={step.repeatSearch}
      />
    </Step>
  );
};

const BookingPayment = (props: StepPropsOf<'BOOKING_PAYMENT'>) => {
  const step = useBookingStep(props, { name: 'bookPayment', stepNumber: 6 });
  usePreloadScreens(NEXT_SCREENS);
  return (
    <StepGuard step={step} data={step.cart}>
      {(cart) => <Content step={step} cart={cart} />}
    </StepGuard>
  );
};

BookingPayment.navigatorOptions = createTopBar({ title: 'NATIVE_CHECKOUT_PAYMENT_INFORMATION' });
BookingPayment.navigatorButtons = getBookingNavigatorButtons();

export default BookingPayment;
