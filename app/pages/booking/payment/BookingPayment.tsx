import { useEffect, useRef } from 'react';
import { shallowEqual, useDispatch, useSelector } from 'react-redux';

import { listExtras } from '#/analytics/cartEvents';
import { bookingButtons } from '#/components/booking/BookingBar';
import { Link } from '#/components/controls/link';
import { useStableCallback } from '#/components/page/useStableCallback';
import { useNextScreens } from '#/components/page/useNextScreens';
import { usePayment } from '#/components/payment';
import { payableBooking } from '#/store/payment/payableBooking';
import { useFavorite } from '#/components/payment/useFavorite';
import {
  type BookingStepControl,
  Step,
  StepFooter,
  StepOf,
  useBookingStep,
} from '#/components/step';
import { useTexts } from '#/components/text';
import { NavigationService } from '#/config/NavigationService';
import { screenBar } from '#/config/screenBar';
import { ScreenNames } from '#/config/ScreenNames';
import type { StepProps, StepPropsOf } from '#/flows/engine/FlowPassProps';
import { getBridgePasses } from '#/models/booking/bridgePasses';
import type { BookingShoppingCartUIModel } from '#/models/booking/BookingShoppingCartUIModel';
import { useEffectEvent } from '#/platform/useEffectEvent';
import { InteractionStudioEventNames } from '#/services/interactionStudioEvents';
import { retrieveISEvents } from '#/store/api/personalisationActions';
import type { AppDispatch } from '#/store/asyncActions';
import { getBookingDue } from '#/store/bookingSelectors';

import { AirportFee, useIsFeeOpen } from './AirportFee';
import { HowToPay } from './HowToPay';
import {
  InsuranceBeforePayment,
  type InsuranceBeforePaymentHandle,
} from './InsuranceBeforePayment';
import { Purchase } from './Purchase';
import { RefusedBooking } from './RefusedBooking';
import { useChoice } from './useChoice';

declare module '#/config/ScreenProps' {
  interface ScreenProps {
    BOOKING_PAYMENT: StepProps;
  }
}

declare module '#/flows/engine/FlowPassProps' {
  interface FlowPassProps {
    /** Everybody has the pass over the border bridge, or only for some of the way. */
    isZIV?: boolean;
    isSinglePassZIV?: boolean;
  }
}

const NEXT_SCREENS = [ScreenNames.BOOKING_PAYMENT_CARD] as const;

interface ContentProps {
  step: BookingStepControl;
  cart: BookingShoppingCartUIModel;
}

/** Tells the personalisation service what somebody is about to buy, once. */
const useReviewReport = (cart: BookingShoppingCartUIModel) => {
  const dispatch = useDispatch<AppDispatch>();
  const report = useEffectEvent(() => {
    const complete = { Product: listExtras(cart) };
    void dispatch(
      retrieveISEvents({
        action: InteractionStudioEventNames.PAGINA_REVISAR_COMPRA,
        extraBody: { itemAction: 'View Cart', cart: { complete } },
      }),
    );
  });
  useEffect(() => report(), []);
};

const Content = ({ step, cart }: ContentProps) => {
  const t = useTexts();
  const due = useSelector(getBookingDue, shallowEqual);
  const choice = useChoice();
  const { favoriteOf, notice } = useFavorite();
  const payment = usePayment(payableBooking(cart, due), choice.entry);
  const forgetCode = useStableCallback(() => {
    if (payment.failures > 0) choice.forgetCode();
  });
  useEffect(forgetCode, [forgetCode, payment.failures]);
  const pay = async () => {
    const paid = await payment.pay();
    if (paid) step.next({ pnrCode: paid.pnr, ...getBridgePasses(cart) });
  };
  useReviewReport(cart);
  const isFeeOpen = useIsFeeOpen(cart);
  const insurance = useRef<InsuranceBeforePaymentHandle>(null);
  const total = { ...due, money: cart.meta?.total?.currency?.total ?? 0 };

  return (
    <Step
      step={step}
      footer={
        <>
          {notice}
          <StepFooter
            button={{
              text: t('NATIVE_PAYMENT_FORM_SAVE_AND_CONTINUE'),
              isDisabled: isFeeOpen || !payment.isReady,
              onPress: () => insurance.current?.payOrOffer(),
            }}
          />
        </>
      }
    >
      <Purchase cart={cart} />
      {isFeeOpen ? (
        <AirportFee cart={cart} />
      ) : (
        <HowToPay {...{ choice, payment, favoriteOf }} total={total} />
      )}
      <Link
        onPress={() =>
          void NavigationService.showModal({ screen: ScreenNames.BOOKING_PAYMENT_FARE_RULES })
        }
      >
        {t('NATIVE_BOOKING_PAYMENT_CASH_TERMS_RULES_LINK')}
      </Link>
      <InsuranceBeforePayment ref={insurance} {...{ step, cart, pay }} />
      {payment.notices}
      <RefusedBooking
        refusal={payment.refusal}
        onClose={payment.forgetRefusal}
        searchAnew={step.searchAnew}
        leave={step.leave}
      />
    </Step>
  );
};

/** The screen BOOKING_PAYMENT: what is booked, how it is paid, and the press that does it. */
const BookingPayment = (props: StepPropsOf<'BOOKING_PAYMENT'>) => {
  const step = useBookingStep(props, { name: 'bookPayment', place: 6 });
  useNextScreens(NEXT_SCREENS);
  return (
    <StepOf step={step} work={step.cart}>
      {(cart) => <Content step={step} cart={cart} />}
    </StepOf>
  );
};

BookingPayment.navigatorOptions = screenBar({ title: 'NATIVE_CHECKOUT_PAYMENT_INFORMATION' });
BookingPayment.navigatorButtons = bookingButtons();

export default BookingPayment;
